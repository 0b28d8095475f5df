import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Moje portfolio',
  unknownTotal: 'Hodnota není známa',
  withoutPrice: 'Bez {coins}: jejich cena teď není známa.',
  actions: {
    connectDevice: 'Připojit',
    findAccounts: 'Zkusit znovu',
    unlock: 'Odemknout',
    pair: 'Pokračovat',
    takeDevice: 'Použít tady',
  },
  discovery: {
    failedCoins: 'Nepodařilo se načíst všechny účty: {coins}. Co je na nich, v součtu chybí.',
    unfinished: 'Hledání účtů nedošlo do konce. Některé mohou chybět.',
  },
  emptyPassphraseWallet: {
    title:
      'Tato peněženka s passphrase je nová a prázdná. Pokud jste tu čekali peníze, používali jste dřív jinou passphrase.',
    button: 'Zkusit jinou passphrase',
  },
  emptyState: {
    noDevice: {
      title: 'Připojte svůj Korvel',
      subtitle: 'Velto pak najde vaše účty a ukáže, co na nich je.',
    },
    deviceAway: {
      title: 'Váš Korvel není připojený',
      subtitle: 'Z této peněženky zatím není znám žádný účet. Najde je vaše zařízení.',
    },
    discoveryNotFinished: {
      title: 'Vaše účty se zatím nenašly',
      subtitle: 'Hledání nedošlo do konce. Nechte svůj Korvel připojený a zkuste to znovu.',
    },
    locked: { title: 'Váš Korvel je zamčený', subtitle: 'Odemkněte ho a Velto najde vaše účty.' },
    notPaired: {
      title: 'Povolte Veltu přístup ke svému Korvelu',
      subtitle: 'Zařízení si vyžádá potvrzení a může ukázat kód, který zadáte zde.',
    },
    usedElsewhere: {
      title: 'Váš Korvel používá jiná aplikace',
      subtitle: 'Dokáže odpovídat jen jedné najednou.',
    },
    withoutWallet: { title: 'Na tomto zařízení Korvel ještě není peněženka' },
    needsFirmware: {
      title: 'Váš Korvel teď nejde použít',
      subtitle:
        'Čeká na svůj firmware. Pokud jste aktualizaci nezačali, zařízení odpojte a znovu připojte.',
    },
    unreadable: {
      title: 'Váš Korvel neodpovídá',
      subtitle: 'Odpojte ho a znovu připojte, pokud možno jiným kabelem.',
    },
    busy: { title: 'Okamžik', subtitle: 'Váš Korvel je zaneprázdněný něčím jiným.' },
  },
} satisfies Translated<typeof english>;
