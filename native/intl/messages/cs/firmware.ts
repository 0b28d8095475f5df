import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Aktualizujte svůj Korvel', install: 'Nainstalujte firmware' },
    subtitle: 'Trvá to pár minut a nic jiného se mezitím dělat nedá.',
    list: {
      item1: {
        update: 'Aktualizace trvá asi dvě minuty.',
        install: 'Instalace trvá asi dvě minuty.',
      },
      item2: 'Korvel <b>neodpojujte</b> a nechte tuto obrazovku otevřenou.',
      item3: {
        update: 'Vaše peněženka <b>zůstane v zařízení</b> a mince tam, kde jsou.',
        install: 'Zařízení přijme <b>jen firmware podepsaný jeho výrobcem</b>.',
      },
    },
    updateButton: 'Aktualizovat teď',
    installButton: 'Nainstalovat teď',
    cancelButton: 'Teď ne',
  },
  firmwareUpdateScreen: { updateFirmware: 'Aktualizovat firmware', skipButton: 'Teď ne' },
  seedBottomSheet: {
    title: 'Máte zálohu své peněženky?',
    description:
      'Aktualizace nechá peněženku, jak je. Kdyby se přesto něco pokazilo, vrátí ji jen záloha.',
    continueButton: 'Mám ji',
    checkBackupButton: 'Nejdřív zkontrolovat zálohu',
  },
  changelog: {
    button: 'Co je nového',
    title: 'Co je nového',
    unknown: 'O této verzi není nic známo.',
  },
  installation: {
    keepConnected:
      'Nechte svůj Korvel připojený a tuto obrazovku otevřenou. Pokud se instalace přeruší, spusťte ji znovu: nic se neztratí.',
    loading: { title: 'Stahuje se firmware', subtitle: 'Chvilku to potrvá.' },
    confirming: {
      title: 'Pokračujte na zařízení Korvel',
      subtitle: 'Jeho displej vás žádá o potvrzení.',
    },
    disconnecting: {
      title: 'Odpojte svůj Korvel',
      subtitle: 'Instalace začne, až ho znovu připojíte.',
    },
    reconnecting: {
      title: 'Držte obě tlačítka a připojte ho',
      subtitle: 'Pusťte je, až displej oznámí režim bootloader.',
    },
    installing: { title: 'Instaluje se firmware {version}', subtitle: '{progress} %' },
    installingOnTheWay: {
      title: 'Korvel se připravuje',
      subtitle: '{progress} %. Pak přijde ještě jedna instalace.',
    },
    restarting: { title: 'Váš Korvel se znovu spouští', subtitle: 'Chvilku to potrvá.' },
    finished: { title: 'Nový firmware je nainstalovaný', subtitle: 'Váš Korvel je aktuální.' },
    cancelled: { title: 'Nic se nenainstalovalo', subtitle: 'Váš Korvel je stejný jako předtím.' },
    failed: {
      disconnected: {
        title: 'Váš Korvel se odpojil',
        subtitle: 'Připojte ho a zkuste to znovu. Nic se neztratilo.',
      },
      other: {
        title: 'Firmware se nenainstaloval',
        subtitle: 'Vaše mince jsou v bezpečí. Zkuste to znovu, pokud možno jiným kabelem.',
      },
    },
  },
  stuck: {
    button: 'Už se nic neděje?',
    title: 'Zasekla se instalace?',
    question:
      'Podívejte se na svůj Korvel. Dokud se na displeji pohybuje ukazatel, je vše v pořádku, i když to trvá dlouho.',
    next: 'Nepohybuje se',
    tips: {
      wait: 'Počkejte ještě dvě minuty: některé kroky nic neukazují.',
      reconnect: 'Pak Korvel odpojte a znovu připojte, máte-li, tak jiným kabelem.',
      again: 'Spusťte instalaci znovu. Nic se neztratilo.',
    },
  },
  changeLanguage: {
    success: 'Jazyk zařízení Korvel je teď {languageName}',
    failure: {
      title: 'Jazyk se nezměnil',
      description:
        'Nechte svůj Korvel připojený a zkuste to znovu. Pokud to nepomůže, aktualizujte jeho firmware.',
    },
  },
} satisfies Translated<typeof english>;
