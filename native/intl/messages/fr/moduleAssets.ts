import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Prix',
      unknown: 'Aucun prix n’est connu pour l’instant',
      weekChange: '{change} sur 7 jours',
      noHistory: 'Les anciens prix ne sont pas disponibles pour l’instant.',
      line: 'Le prix au fil du temps',
    },
    earnSection: {
      title: 'Rendement',
      link: 'Voir comment',
      available: 'Disponible',
      unstaked: 'Hors staking',
      staked: 'En staking',
    },
    balanceSection: {
      title: 'Vous avez',
      accounts: '{count, plural, one {# compte} other {# comptes}}',
    },
    accountsSheet: { title: 'Vos comptes' },
    hidden: {
      hiddenByUser: 'Vous avez masqué ce jeton. Il ne compte dans aucun total.',
      unrecognized:
        'Personne ne connaît ce jeton. La plupart de ceux qui arrivent sans être demandés sont des arnaques : ne suivez aucun lien dans leur nom.',
      show: 'L’afficher dans mes listes',
    },
    settings: {
      title: 'En savoir plus sur cette crypto',
      network: 'Réseau',
      policyId: 'Policy ID',
      viewInExplorer: 'Voir dans l’explorateur',
      chooseAccount: 'Choisir un compte',
    },
  },
  hiddenTokensScreen: { title: 'Jetons masqués', hiddenByUserSection: 'Masqués par vous' },
} satisfies Translated<typeof english>;
