import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'Starší platby mohou chybět',
    description: 'Servery sítě Stellar uchovávají historii za jeden rok. Váš zůstatek je úplný.',
    confirmButton: 'Rozumím',
  },
  solanaLimitedHistoryBanner: {
    title: 'Starší platby mohou chybět',
    description: 'Servery sítě Solana neposkytují celou historii. Váš zůstatek je úplný.',
    confirmButton: 'Rozumím',
  },
  stopped: 'Tuto verzi aplikace Velto zastavil její výrobce',
  defiYieldPromoBanner: { title: 'Nechte své stablecoiny vydělávat', button: 'Podívat se jak' },
  ethVaultPromoBanner: { title: 'Nechte svůj ether vydělávat víc', button: 'Podívat se jak' },
  tradingExperiencePromoBanner: {
    title: 'Směňujte mince přímo v aplikaci Velto',
    button: 'Směnit',
  },
  korvelZenta7PromoBanner: {
    title: 'Poznejte Zentu 7, naše nejnovější zařízení',
    button: 'Prohlédnout si',
  },
} satisfies Translated<typeof english>;
