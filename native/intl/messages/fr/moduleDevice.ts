import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Une autre application utilise votre Korvel',
    description: 'Il ne peut répondre qu’à une seule à la fois.',
    appendix: {
      bullet1:
        'Terminez ce que vous faites dans l’autre application ou l’autre onglet du navigateur.',
      bullet2: 'Utilisez ensuite votre Korvel ici. L’autre application perdra sa connexion.',
    },
    button: 'Utiliser ici',
  },
  unsupportedFirmwareModal: {
    title: 'Le firmware de votre Korvel est trop ancien',
    description:
      'Vos cryptos sont en sécurité. Velto a besoin d’un firmware plus récent pour les gérer.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'Comment le mettre à jour',
    lines: {
      '1': 'Ouvrez la version web de Velto sur un ordinateur.',
      '2': 'Connectez-y votre Korvel et installez la mise à jour.',
      '3': 'Reconnectez-le ici.',
    },
  },
  noSeedWithFWModal: {
    title: 'Votre Korvel est prêt à être configuré',
    description:
      'Il ne contient pas encore de portefeuille. Créez-en ou restaurez-en un dans la version web de Velto, puis reconnectez-le ici.',
    primaryButton: 'Configurer dans le navigateur',
  },
  noSeedModal: {
    title: 'Configurez d’abord votre Korvel',
    description: 'Il n’a encore ni firmware ni portefeuille.',
    appendix: {
      title: 'Dans la version web de Velto',
      lines: {
        '1': 'Installez le firmware.',
        '2': 'Créez un portefeuille, ou restaurez-en un depuis sa sauvegarde.',
        '3': 'Votre Korvel fonctionnera alors aussi ici.',
      },
    },
    primaryButton: 'Configurer dans le navigateur',
  },
  genericErrorModal: {
    title: 'Votre Korvel ne répond pas',
    description:
      'Vos cryptos sont en sécurité. Débranchez l’appareil et reconnectez-le, si possible avec un autre câble.',
    buttons: { reconnect: 'Le reconnecter', help: 'Obtenir de l’aide' },
  },
  alerts: {
    lowBattery: {
      title: 'Chargez d’abord votre Korvel',
      description:
        'Sa batterie est sous {percentage} %, et une mise à jour ne doit pas être interrompue. Chargez l’appareil, puis réessayez.',
    },
    authenticityCheck: {
      title: 'La vérification n’est pas terminée',
      description: 'On ne sait donc encore rien. Vérifiez votre Korvel avant de l’utiliser.',
    },
  },
  dangerBanner: {
    title: 'Ce Korvel a échoué à un contrôle de sécurité. Ne l’utilisez pas.',
    button: 'Contacter notre assistance',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'Le firmware de votre Korvel n’a pas pu être vérifié. Velto réessaie de lui-même.',
  },
} satisfies Translated<typeof english>;
