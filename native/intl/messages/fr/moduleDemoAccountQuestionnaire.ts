import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Pas encore de Korvel ?',
    subtitle:
      'Deux courtes questions, et nous vous montrons ce qui vous convient. Vous pouvez passer les deux.',
    start: 'Continuer',
  },
  none: 'Rien de tout cela',
  reason: {
    title: 'Qu’est-ce qui vous amène ?',
    options: {
      considering: 'J’envisage d’acheter un portefeuille matériel',
      ad: 'J’ai vu une publicité',
      friend: 'Un ami m’en a parlé',
    },
  },
  veltoAction: {
    title: 'Qu’aimeriez-vous faire dans Velto ?',
    options: {
      explore: 'Jeter un œil',
      transaction: 'Envoyer ou recevoir des cryptos',
      hardwareWallet: 'En savoir plus sur les portefeuilles matériels',
    },
  },
  success: {
    title: 'Merci',
    subtitle: 'Voici de quoi vous aider à décider.',
    links: {
      hardwareWallet: 'Qu’est-ce qu’un portefeuille matériel ?',
      korvelSecurity: 'Comment un Korvel protège vos cryptos',
      ZN7: 'Découvrez le Zenta 7',
    },
    dashboard: 'Retour à l’accueil',
  },
} satisfies Translated<typeof english>;
