import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Velto öffnen',
  overlay: {
    title: 'Velto ist gesperrt',
    subtitle:
      'Zeigen Sie noch einmal Finger oder Gesicht. Auch der Code des Telefons öffnet die App.',
    unlock: 'Entsperren',
  },
  biometricsUnavailableAlert: {
    title: 'Ihr Telefon kennt Sie noch nicht',
    description:
      'Richten Sie in den Einstellungen des Telefons Fingerabdruck oder Gesicht ein. Dann können Sie die Sperre einschalten.',
  },
} satisfies Translated<typeof english>;
