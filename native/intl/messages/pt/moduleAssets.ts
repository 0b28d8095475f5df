import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Preço',
      unknown: 'Nenhum preço é conhecido agora',
      weekChange: '{change} em 7 dias',
      noHistory: 'Os preços passados não estão disponíveis agora.',
      line: 'O preço ao longo do tempo',
    },
    earnSection: {
      title: 'Rendendo',
      link: 'Ver como',
      available: 'Disponível',
      unstaked: 'Fora do staking',
      staked: 'Em staking',
    },
    balanceSection: {
      title: 'Você tem',
      accounts: '{count, plural, one {# conta} other {# contas}}',
    },
    accountsSheet: { title: 'Suas contas' },
    hidden: {
      hiddenByUser: 'Você ocultou este token. Ele não entra em nenhum total.',
      unrecognized:
        'Ninguém conhece este token. A maioria dos que chegam sem pedir é golpe: não siga links nos nomes deles.',
      show: 'Mostrar nas minhas listas',
    },
    settings: {
      title: 'Mais sobre esta moeda',
      network: 'Rede',
      policyId: 'ID da política',
      viewInExplorer: 'Ver no explorador',
      chooseAccount: 'Escolher uma conta',
    },
  },
  hiddenTokensScreen: { title: 'Tokens ocultos', hiddenByUserSection: 'Ocultos por você' },
} satisfies Translated<typeof english>;
