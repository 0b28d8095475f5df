import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'D’anciens paiements peuvent manquer',
    description:
      'Les serveurs de Stellar gardent l’historique d’une année. Votre solde est complet.',
    confirmButton: 'Compris',
  },
  solanaLimitedHistoryBanner: {
    title: 'D’anciens paiements peuvent manquer',
    description:
      'Les serveurs de Solana ne donnent pas tout l’historique. Votre solde est complet.',
    confirmButton: 'Compris',
  },
  stopped: 'Cette version de Velto a été arrêtée par son éditeur',
  defiYieldPromoBanner: { title: 'Faites fructifier vos stablecoins', button: 'Voir comment' },
  ethVaultPromoBanner: { title: 'Faites fructifier davantage vos ethers', button: 'Voir comment' },
  tradingExperiencePromoBanner: {
    title: 'Échangez vos cryptos sans quitter Velto',
    button: 'Échanger',
  },
  korvelZenta7PromoBanner: {
    title: 'Découvrez le Zenta 7, notre tout nouvel appareil',
    button: 'Y jeter un œil',
  },
} satisfies Translated<typeof english>;
