import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Aktualisieren Sie Ihren Korvel', install: 'Installieren Sie die Firmware' },
    subtitle: 'Es dauert ein paar Minuten, und solange geht nichts anderes.',
    list: {
      item1: {
        update: 'Das Update dauert etwa zwei Minuten.',
        install: 'Die Installation dauert etwa zwei Minuten.',
      },
      item2: 'Ziehen Sie Ihren Korvel <b>nicht ab</b>, und lassen Sie diesen Bildschirm offen.',
      item3: {
        update: 'Ihr Wallet <b>bleibt auf dem Gerät</b>, und Ihre Coins bleiben, wo sie sind.',
        install: 'Das Gerät nimmt <b>nur Firmware an, die sein Hersteller signiert hat</b>.',
      },
    },
    updateButton: 'Jetzt aktualisieren',
    installButton: 'Jetzt installieren',
    cancelButton: 'Nicht jetzt',
  },
  firmwareUpdateScreen: { updateFirmware: 'Firmware aktualisieren', skipButton: 'Nicht jetzt' },
  seedBottomSheet: {
    title: 'Haben Sie Ihr Wallet-Backup?',
    description:
      'Ein Update lässt Ihr Wallet, wie es ist. Geht trotzdem etwas schief, bringt nur das Backup es zurück.',
    continueButton: 'Ich habe es',
    checkBackupButton: 'Erst mein Backup prüfen',
  },
  changelog: {
    button: 'Was ist neu?',
    title: 'Was ist neu?',
    unknown: 'Über diese Version ist nichts bekannt.',
  },
  installation: {
    keepConnected:
      'Lassen Sie Ihren Korvel verbunden und diesen Bildschirm offen. Wird die Installation unterbrochen, starten Sie sie neu: Es geht nichts verloren.',
    loading: { title: 'Firmware wird geholt', subtitle: 'Das dauert einen Moment.' },
    confirming: {
      title: 'Weiter auf Ihrem Korvel',
      subtitle: 'Seine Anzeige bittet Sie um eine Bestätigung.',
    },
    disconnecting: {
      title: 'Ziehen Sie Ihren Korvel ab',
      subtitle: 'Die Installation beginnt, wenn Sie ihn wieder verbinden.',
    },
    reconnecting: {
      title: 'Halten Sie beide Tasten und stecken Sie ihn an',
      subtitle: 'Lassen Sie los, wenn seine Anzeige sagt, dass er im Bootloader-Modus ist.',
    },
    installing: { title: 'Firmware {version} wird installiert', subtitle: '{progress} %' },
    installingOnTheWay: {
      title: 'Ihr Korvel wird vorbereitet',
      subtitle: '{progress} %. Danach folgt noch eine Installation.',
    },
    restarting: { title: 'Ihr Korvel startet neu', subtitle: 'Das dauert einen Moment.' },
    finished: {
      title: 'Die neue Firmware ist installiert',
      subtitle: 'Ihr Korvel ist auf dem neuesten Stand.',
    },
    cancelled: {
      title: 'Es wurde nichts installiert',
      subtitle: 'Ihr Korvel ist, wie er vorher war.',
    },
    failed: {
      disconnected: {
        title: 'Ihr Korvel wurde getrennt',
        subtitle:
          'Verbinden Sie ihn wieder und versuchen Sie es noch einmal. Es ist nichts verloren.',
      },
      other: {
        title: 'Die Firmware wurde nicht installiert',
        subtitle:
          'Ihre Coins sind sicher. Versuchen Sie es noch einmal, möglichst mit einem anderen Kabel.',
      },
    },
  },
  stuck: {
    button: 'Tut sich nichts mehr?',
    title: 'Hängt die Installation?',
    question:
      'Sehen Sie auf Ihren Korvel. Solange sich auf seiner Anzeige ein Balken bewegt, ist alles gut, auch wenn es lange dauert.',
    next: 'Er bewegt sich nicht',
    tips: {
      wait: 'Warten Sie noch zwei Minuten: Manche Schritte zeigen nichts an.',
      reconnect:
        'Ziehen Sie Ihren Korvel dann ab und verbinden Sie ihn wieder, wenn möglich mit einem anderen Kabel.',
      again: 'Starten Sie die Installation neu. Es ist nichts verloren.',
    },
  },
  changeLanguage: {
    success: 'Ihr Korvel spricht jetzt {languageName}',
    failure: {
      title: 'Die Sprache wurde nicht geändert',
      description:
        'Lassen Sie Ihren Korvel verbunden und versuchen Sie es noch einmal. Hilft das nicht, aktualisieren Sie seine Firmware.',
    },
  },
} satisfies Translated<typeof english>;
