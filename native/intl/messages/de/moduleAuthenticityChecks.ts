import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'Benutzen Sie dieses Gerät nicht',
    subtitle: {
      deviceId:
        'Es sagt nicht, welches Gerät es ist. Jeder Korvel, den wir hergestellt haben, tut das.',
      invariability:
        'Es gibt sich als ein Gerät aus, das Sie kennen, ist aber ein anderes. Jemand könnte es ausgetauscht haben.',
      fwRevision:
        'Seine Firmware ist nicht von uns. Jemand könnte die Coins nehmen, die es schützt.',
      deviceAuthenticity:
        'Es konnte nicht beweisen, dass wir es hergestellt haben. Jemand könnte die Coins nehmen, die es schützt.',
      entropy:
        'Sein Wallet ist nicht rein zufällig entstanden. Jemand könnte die Wiederherstellungswörter schon kennen.',
      entropyDiscovery:
        'Sein Wallet ist vielleicht nicht rein zufällig entstanden. Jemand könnte die Wiederherstellungswörter kennen.',
    },
    advice: {
      unplug: 'Ziehen Sie es ab.',
      sendNothing: 'Senden Sie nichts an seine Adressen.',
      getHelp: 'Schreiben Sie uns: Wir helfen Ihnen, Ihre Coins in Sicherheit zu bringen.',
    },
    supportButton: 'Hilfe holen',
  },
} satisfies Translated<typeof english>;
