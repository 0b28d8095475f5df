import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Prüfen Sie Ihr Backup',
      title: 'Stimmen Ihre Wörter?',
      description:
        'Ein falsches Wort, und das Backup ist nichts wert. Besser, Sie wissen es jetzt.',
    },
    step2: {
      callout: 'Nur auf dem Gerät',
      title: 'Nehmen Sie Ihre Karte',
      description:
        'Geben Sie die Wörter auf Ihrem Korvel ein. Er vergleicht sie mit seinem Wallet, und dieses Telefon erfährt sie nie.',
      startButton: 'Auf dem Gerät beginnen',
    },
  },
  checkBackupScreen: {
    title: 'Geben Sie Ihre Wörter auf Ihrem Korvel ein',
    disconnected: 'Verbinden Sie Ihren Korvel, um weiterzumachen',
    stopped: 'Die Prüfung wurde nicht beendet',
  },
  checkBackupSuccessScreen: { title: 'Ihr Backup stimmt' },
  checkBackupRecapScreen: {
    callout: 'Denken Sie daran',
    title: 'Legen Sie die Karte wieder an ihren sicheren Ort',
    description: 'Sehen Sie einmal im Jahr nach, ob sie noch zu lesen ist.',
  },
  checkBackupFailScreen: {
    title: 'Das sind nicht die Wörter dieses Wallets',
    subtitle:
      'Vielleicht haben Sie ein Wort falsch gelesen, zwei vertauscht oder die falsche Karte genommen.',
    helpButton: 'Ich finde den Fehler nicht',
  },
  checkBackupSupportScreen: {
    title: 'Wir helfen Ihnen',
    description:
      'Ihre Coins sind sicher, solange Sie das Gerät haben. Sagen Sie Ihre Wörter nie jemandem, auch uns nicht.',
    button: 'Schreiben Sie uns',
  },
} satisfies Translated<typeof english>;
