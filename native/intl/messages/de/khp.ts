import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Eine sichere Verbindung herstellen',
    subtitle:
      'Ihr Korvel zeigt einen Code. Wenn Sie ihn hier einmal eingeben, kann niemand sonst mit Ihrem Korvel sprechen.',
    help: {
      title: 'Wozu koppeln?',
      description:
        'Ein Gerät ohne Kabel ist auch aus der Ferne erreichbar. Der Code beweist, dass Sie es in der Hand halten, und alles, was es diesem Telefon sagt, ist von da an verschlüsselt.',
    },
  },
  codeEntry: {
    title: 'Geben Sie den Code von Ihrem Korvel ein',
    subtitle: 'Er steht jetzt auf der Anzeige Ihres Geräts.',
    label: 'Sechs Ziffern',
    refused:
      'Das ist nicht der Code, den Ihr Korvel zeigt. Für den nächsten Versuch bekommen Sie einen neuen.',
  },
  pairingSuccess: { title: 'Ihr Korvel und dieses Telefon kennen sich jetzt' },
  autoconnect: {
    title: 'Ohne Rückfrage verbinden?',
    description:
      'Ihr Korvel kann diesem Telefon ab jetzt vertrauen und sich ohne Bestätigung verbinden. Zahlungen müssen Sie weiterhin auf dem Gerät bestätigen.',
    turnOnButton: 'Einschalten',
    noThanksButton: 'Nein, danke',
  },
} satisfies Translated<typeof english>;
