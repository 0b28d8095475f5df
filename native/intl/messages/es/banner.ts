import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'Pueden faltar pagos antiguos',
    description:
      'Los servidores de Stellar guardan el historial de un año. Tu saldo está completo.',
    confirmButton: 'Entendido',
  },
  solanaLimitedHistoryBanner: {
    title: 'Pueden faltar pagos antiguos',
    description: 'Los servidores de Solana no dan todo el historial. Tu saldo está completo.',
    confirmButton: 'Entendido',
  },
  stopped: 'El fabricante ha detenido esta versión de Velto',
  defiYieldPromoBanner: { title: 'Haz que tus stablecoins rindan', button: 'Ver cómo' },
  ethVaultPromoBanner: { title: 'Haz que tu ether rinda más', button: 'Ver cómo' },
  tradingExperiencePromoBanner: {
    title: 'Intercambia monedas sin salir de Velto',
    button: 'Intercambiar',
  },
  korvelZenta7PromoBanner: {
    title: 'Conoce el Zenta 7, nuestro dispositivo más nuevo',
    button: 'Echar un vistazo',
  },
} satisfies Translated<typeof english>;
