import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'Ältere Zahlungen können fehlen',
    description:
      'Die Server von Stellar bewahren die Zahlungen eines Jahres auf. Ihr Guthaben ist vollständig.',
    confirmButton: 'Verstanden',
  },
  solanaLimitedHistoryBanner: {
    title: 'Ältere Zahlungen können fehlen',
    description:
      'Die Server von Solana geben nicht alle Zahlungen heraus. Ihr Guthaben ist vollständig.',
    confirmButton: 'Verstanden',
  },
  stopped: 'Diese Version von Velto wurde von ihrem Hersteller gestoppt',
  defiYieldPromoBanner: {
    title: 'Lassen Sie Ihre Stablecoins etwas verdienen',
    button: 'So geht’s',
  },
  ethVaultPromoBanner: { title: 'Lassen Sie Ihre Ether mehr verdienen', button: 'So geht’s' },
  tradingExperiencePromoBanner: { title: 'Tauschen Sie Coins direkt in Velto', button: 'Tauschen' },
  korvelZenta7PromoBanner: { title: 'Der Zenta 7 ist da, unser neuestes Gerät', button: 'Ansehen' },
} satisfies Translated<typeof english>;
