import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Váš Korvel používá jiná aplikace',
    description: 'Dokáže odpovídat jen jedné najednou.',
    appendix: {
      bullet1: 'Dokončete, co právě děláte v jiné aplikaci nebo kartě prohlížeče.',
      bullet2: 'Pak použijte svůj Korvel tady. Druhá aplikace ztratí spojení.',
    },
    button: 'Použít tady',
  },
  unsupportedFirmwareModal: {
    title: 'Firmware vašeho zařízení Korvel je příliš starý',
    description: 'Vaše mince jsou v bezpečí. Velto k práci s nimi potřebuje novější firmware.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'Jak ho aktualizovat',
    lines: {
      '1': 'Otevřete na počítači webovou verzi aplikace Velto.',
      '2': 'Připojte tam svůj Korvel a nainstalujte aktualizaci.',
      '3': 'Připojte ho znovu tady.',
    },
  },
  noSeedWithFWModal: {
    title: 'Váš Korvel je připravený k nastavení',
    description:
      'Zatím na něm není žádná peněženka. Vytvořte ji nebo obnovte ve webové verzi aplikace Velto a pak ho znovu připojte tady.',
    primaryButton: 'Nastavit v prohlížeči',
  },
  noSeedModal: {
    title: 'Nejdřív svůj Korvel nastavte',
    description: 'Zatím na něm není firmware ani peněženka.',
    appendix: {
      title: 'Ve webové verzi aplikace Velto',
      lines: {
        '1': 'Nainstalujte firmware.',
        '2': 'Vytvořte peněženku, nebo ji obnovte ze zálohy.',
        '3': 'Váš Korvel pak bude fungovat i tady.',
      },
    },
    primaryButton: 'Nastavit v prohlížeči',
  },
  genericErrorModal: {
    title: 'Váš Korvel neodpovídá',
    description:
      'Vaše mince jsou v bezpečí. Zařízení odpojte a znovu připojte, pokud možno jiným kabelem.',
    buttons: { reconnect: 'Připojit znovu', help: 'Získat pomoc' },
  },
  alerts: {
    lowBattery: {
      title: 'Nejdřív svůj Korvel nabijte',
      description:
        'Baterie je pod {percentage} % a aktualizace se nesmí přerušit. Nabijte zařízení a zkuste to znovu.',
    },
    authenticityCheck: {
      title: 'Kontrola nebyla dokončena',
      description: 'Zatím se tedy nic neví. Než začnete svůj Korvel používat, zkontrolujte ho.',
    },
  },
  dangerBanner: {
    title: 'Tento Korvel neprošel bezpečnostní kontrolou. Nepoužívejte ho.',
    button: 'Zeptat se naší podpory',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'Firmware vašeho zařízení Korvel se nepodařilo zkontrolovat. Velto to zkusí samo znovu.',
  },
} satisfies Translated<typeof english>;
