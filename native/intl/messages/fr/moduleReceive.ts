import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: 'Recevoir {coin}',
  discovery: 'Recherche de vos comptes…',
  qrCode: 'L’adresse en code QR',
  verify: 'Vérifier sur mon Korvel',
  confirmed: 'Confirmée sur votre Korvel',
  share: 'Partager',
  copyFailed: 'L’adresse n’a pas pu être copiée.',
  watchOnlyWarning:
    'Vous ne faites que suivre ce compte. Aucun appareil ne peut confirmer que l’adresse est à vous : comparez-la avant de l’utiliser.',
  destinationTag:
    'Les {coinSymbol} envoyés à cette adresse n’ont besoin ni de tag de destination ni de mémo. <link>Pourquoi certains en demandent un</link>',
  crossroads: {
    title: 'Que voulez-vous recevoir ?',
    own: 'Vos cryptos',
    others: 'D’autres cryptos',
    onNetwork: 'sur {networkName}',
  },
  accounts: { title: 'Sur quel compte ?' },
  copiedSheet: {
    title: 'Adresse copiée',
    description:
      'Des applications malveillantes peuvent remplacer ce que vous copiez. Collez l’adresse, puis comparez-la avec celle de votre Korvel.',
  },
  sharedSheet: {
    title: 'Adresse partagée',
    description:
      'Elle a pu être modifiée en route. Demandez ce qui est arrivé, et comparez-le avec l’adresse de votre Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Les adresses Cardano sont longues. Votre Korvel affiche celle-ci sur plusieurs pages.',
      sharedAssetsAndTokens:
        'L’ether et tous les jetons sur Ethereum arrivent à cette même adresse.',
      token: 'Recevez ce jeton uniquement sur {networkName}. Sur un autre réseau, il serait perdu.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Comparez ce que vous avez collé avec l’adresse de votre Korvel',
    sharedTitle: 'Comparez ce qui est arrivé avec l’adresse de votre Korvel',
    verifiedTitle: 'Est-ce l’adresse affichée par votre Korvel ?',
  },
  verificationAlerts: {
    refused: {
      title: 'Vous n’avez pas confirmé l’adresse',
      description:
        'Si votre Korvel a montré une autre adresse que ce téléphone, n’utilisez aucune des deux et écrivez à notre assistance.',
    },
    otherPassphrase: {
      title: 'Ce compte a une autre passphrase',
      description:
        'Ouvrez le portefeuille auquel il appartient, puis vérifiez à nouveau l’adresse.',
    },
    failed: {
      title: 'L’adresse n’a pas été vérifiée',
      description:
        'Votre Korvel n’a pas répondu. Connectez-le et déverrouillez-le, puis réessayez.',
    },
  },
  foreignAddress: {
    title: 'N’utilisez pas cette adresse',
    description:
      'L’adresse que l’application a reçue n’appartient pas à votre portefeuille. Les cryptos qui y seraient envoyées pourraient être perdues. Mettez l’application à jour, et écrivez à notre assistance si cela se reproduit.',
  },
  addressList: {
    title: 'Adresses',
    openButtonAccessibilityLabel: 'Toutes les adresses de ce compte',
    fresh: 'Nouvelle',
    add: 'Nouvelle adresse',
    noMore:
      'Utilisez d’abord l’une de celles-ci. Au-delà, d’autres portefeuilles ne trouveraient pas vos cryptos.',
  },
  addressDetail: {
    title: 'Adresse',
    received: 'reçu',
    unused: 'Pas encore utilisée',
    reuseWarning:
      'Cette adresse fonctionne toujours. Celui qui la connaît voit tout ce qu’elle a reçu : une nouvelle garde cela à part. <link>En savoir plus</link>',
  },
  deviceCompromisedScreen: {
    title: 'La réception est désactivée : cet appareil n’est peut-être pas sûr',
  },
} satisfies Translated<typeof english>;
