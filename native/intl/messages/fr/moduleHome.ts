import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Mon portefeuille',
  unknownTotal: 'Valeur inconnue',
  withoutPrice: 'Sans {coins} : aucun prix n’est connu pour l’instant.',
  actions: {
    connectDevice: 'Connecter',
    findAccounts: 'Réessayer',
    unlock: 'Déverrouiller',
    pair: 'Continuer',
    takeDevice: 'Utiliser ici',
  },
  discovery: {
    failedCoins:
      'Tous les comptes n’ont pas pu être lus : {coins}. Ce qu’ils contiennent manque au total.',
    unfinished: 'La recherche de comptes n’est pas allée au bout. Il peut en manquer.',
  },
  emptyPassphraseWallet: {
    title:
      'Ce portefeuille à passphrase est nouveau et vide. Si vous pensiez y trouver de l’argent, vous utilisiez une autre passphrase.',
    button: 'Essayer une autre passphrase',
  },
  emptyState: {
    noDevice: {
      title: 'Connectez votre Korvel',
      subtitle: 'Velto trouvera alors vos comptes et affichera ce qu’ils contiennent.',
    },
    deviceAway: {
      title: 'Votre Korvel n’est pas connecté',
      subtitle:
        'Aucun compte de ce portefeuille n’est encore connu. C’est votre appareil qui les trouve.',
    },
    discoveryNotFinished: {
      title: 'Vos comptes n’ont pas encore été trouvés',
      subtitle: 'La recherche n’est pas allée au bout. Laissez votre Korvel connecté et réessayez.',
    },
    locked: {
      title: 'Votre Korvel est verrouillé',
      subtitle: 'Déverrouillez-le, et Velto trouvera vos comptes.',
    },
    notPaired: {
      title: 'Autorisez Velto à utiliser votre Korvel',
      subtitle: 'L’appareil vous demande de confirmer et peut afficher un code à saisir ici.',
    },
    usedElsewhere: {
      title: 'Une autre application utilise votre Korvel',
      subtitle: 'Il ne peut répondre qu’à une seule à la fois.',
    },
    withoutWallet: { title: 'Il n’y a pas encore de portefeuille sur ce Korvel' },
    needsFirmware: {
      title: 'Votre Korvel ne peut pas être utilisé pour l’instant',
      subtitle:
        'Il attend son firmware. Si vous n’avez pas lancé de mise à jour, débranchez l’appareil et reconnectez-le.',
    },
    unreadable: {
      title: 'Votre Korvel ne répond pas',
      subtitle: 'Débranchez-le et reconnectez-le, si possible avec un autre câble.',
    },
    busy: { title: 'Un instant', subtitle: 'Votre Korvel est occupé à autre chose.' },
  },
} satisfies Translated<typeof english>;
