import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'N’utilisez pas cet appareil',
    subtitle: {
      deviceId:
        'Il ne dit pas quel appareil il est. Tous les Korvel que nous avons fabriqués le disent.',
      invariability:
        'Il se fait passer pour un appareil que vous connaissez, mais c’en est un autre. Quelqu’un l’a peut-être échangé.',
      fwRevision:
        'Son firmware n’est pas le nôtre. Quelqu’un pourrait prendre les cryptos qu’il protège.',
      deviceAuthenticity:
        'Il n’a pas pu prouver que nous l’avons fabriqué. Quelqu’un pourrait prendre les cryptos qu’il protège.',
      entropy:
        'Il n’a pas créé son portefeuille entièrement au hasard. Quelqu’un connaît peut-être déjà les mots de récupération.',
      entropyDiscovery:
        'Son portefeuille n’a peut-être pas été créé entièrement au hasard. Quelqu’un connaît peut-être les mots de récupération.',
    },
    advice: {
      unplug: 'Débranchez-le.',
      sendNothing: 'N’envoyez rien à ses adresses.',
      getHelp: 'Écrivez-nous : nous vous aidons à mettre vos cryptos en sécurité.',
    },
    supportButton: 'Obtenir de l’aide',
  },
} satisfies Translated<typeof english>;
