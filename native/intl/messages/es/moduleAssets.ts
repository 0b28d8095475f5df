import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Precio',
      unknown: 'Ahora no se conoce el precio',
      weekChange: '{change} en 7 días',
      noHistory: 'Los precios pasados no están disponibles ahora.',
      line: 'El precio a lo largo del tiempo',
    },
    earnSection: {
      title: 'Ganar',
      link: 'Ver cómo',
      available: 'Disponible',
      unstaked: 'Sin staking',
      staked: 'En staking',
    },
    balanceSection: {
      title: 'Tienes',
      accounts: '{count, plural, one {# cuenta} other {# cuentas}}',
    },
    accountsSheet: { title: 'Tus cuentas' },
    hidden: {
      hiddenByUser: 'Has ocultado este token. No cuenta en ningún total.',
      unrecognized:
        'Nadie conoce este token. Casi todos los que llegan sin pedirlos son una estafa: no sigas ningún enlace que lleven en el nombre.',
      show: 'Mostrarlo en mis listas',
    },
    settings: {
      title: 'Más sobre esta moneda',
      network: 'Red',
      policyId: 'Policy ID',
      viewInExplorer: 'Ver en el explorador',
      chooseAccount: 'Elegir una cuenta',
    },
  },
  hiddenTokensScreen: { title: 'Tokens ocultos', hiddenByUserSection: 'Ocultos por ti' },
} satisfies Translated<typeof english>;
