import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Verbinden Sie Ihren Korvel, um ein Konto hinzuzufügen',
    description: 'Dieses Wallet wird aus dem Gedächtnis gezeigt. Neue Konten findet sein Gerät.',
  },
  accountDetail: {
    loading: 'Das Konto wird gesucht …',
    failed: 'Dieses Konto konnte nicht geladen werden.',
    settingsButton: 'Einstellungen dieses Kontos',
    send: 'Senden',
    receive: 'Empfangen',
    allTokens: 'Alle',
    price: 'Preis und seine Änderung in 7 Tagen',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Aktualisieren Sie zuerst Ihr Gerät',
        description:
          '{featureName}: Mit der jetzigen Firmware kann {name} nicht zeigen, was Sie signieren würden.',
        primaryButtonTitle: 'Aktualisieren',
        secondaryButtonTitle: 'Nicht jetzt',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Beschriftungen in einer Datei',
    description:
      'Für andere Wallets oder aus ihnen: Beschriftungen von Adressen und Zahlungen (BIP-329).',
    importButton: 'Importieren',
    exportButton: 'Exportieren',
    import: {
      importFailedToast: 'Die Datei konnte nicht gelesen werden. Es wurde nichts importiert.',
      invalidFileToast:
        'Das ist keine gültige Datei mit Beschriftungen. Es wurde nichts importiert.',
      importSuccessfulToast: 'Die Beschriftungen der Datei sind jetzt in Ihrem Wallet',
    },
    export: {
      success: 'Die Beschriftungen sind gespeichert',
      nothing:
        'Auf diesem Telefon haben noch keine Adressen oder Zahlungen dieses Kontos Beschriftungen.',
      fileSavingNotSupported: 'Dieses Telefon kann von hier keine Dateien speichern.',
      exportFailed:
        'Die Datei konnte nicht gespeichert werden. Versuchen Sie einen anderen Ordner.',
    },
  },
  tronResources: {
    title: 'Was Zahlungen kosten',
    bandwidth: {
      label: 'Bandbreite',
      description: 'Bezahlt einfache Zahlungen. Sie kommt innerhalb eines Tages zurück.',
    },
    energy: {
      label: 'Energie',
      description: 'Bezahlt Zahlungen von Token. Wer TRX stakt, bekommt welche.',
    },
  },
} satisfies Translated<typeof english>;
