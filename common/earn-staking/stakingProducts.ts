// What the app offers to stake, and what else an account may have staked.
import {
  getCardanoPools,
  getEthereumValidatorsQueue,
  getStakingStats,
  getTronStakingStats,
} from '@velto-common/earn-staking-api';
import type { StakingProductAdapter } from './adapter';
import {
  CARDANO_STAKE_KEY_MESSAGE_SYSTEM_FEATURES,
  createCardanoExternalDelegationProduct,
  createCardanoNativeDelegationProduct,
  createCardanoRetiredDelegationProduct,
  EVERSTAKE_CARDANO_MESSAGE_SYSTEM_FEATURES,
} from './products/cardanoDelegation';
import { createEverstakePooledProduct } from './products/ethereumPooled';
import {
  createSolanaExternalDelegationProduct,
  createSolanaNativeDelegationProduct,
  EVERSTAKE_SOLANA_MESSAGE_SYSTEM_FEATURES,
} from './products/solanaDelegation';
import {
  createTronCuratedProduct,
  TRON_CURATED_MESSAGE_SYSTEM_FEATURES,
} from './products/tronVoting';
import {
  diravedividiProvider,
  everstakeProvider,
  luganodesProvider,
  partnerProvider,
} from './providers';
import { createStakingProductRepository } from './repository';

const ethereum = (['eth', 'thod'] as const).map((networkSymbol) =>
  createEverstakePooledProduct({ networkSymbol, getStakingStats, getEthereumValidatorsQueue }),
);

const solana = (['sol', 'dsol'] as const).flatMap((networkSymbol) => [
  createSolanaNativeDelegationProduct({
    networkSymbol,
    provider: everstakeProvider,
    messageSystemFeatures: networkSymbol === 'sol' ? EVERSTAKE_SOLANA_MESSAGE_SYSTEM_FEATURES : {},
    getStakingStats,
  }),
  createSolanaExternalDelegationProduct({ networkSymbol, managedProviders: [everstakeProvider] }),
]);

const cardano = [
  createCardanoNativeDelegationProduct({
    networkSymbol: 'ada',
    provider: everstakeProvider,
    messageSystemFeatures: EVERSTAKE_CARDANO_MESSAGE_SYSTEM_FEATURES,
    getCardanoPools,
  }),
  createCardanoRetiredDelegationProduct({
    networkSymbol: 'ada',
    provider: diravedividiProvider,
    messageSystemFeatures: CARDANO_STAKE_KEY_MESSAGE_SYSTEM_FEATURES,
  }),
  // All others have to be named here: what two products own would count twice.
  createCardanoExternalDelegationProduct({
    networkSymbol: 'ada',
    managedProviders: [everstakeProvider, diravedividiProvider],
    messageSystemFeatures: CARDANO_STAKE_KEY_MESSAGE_SYSTEM_FEATURES,
  }),
];

const tron = createTronCuratedProduct({
  networkSymbol: 'trx',
  providers: [luganodesProvider, partnerProvider],
  messageSystemFeatures: TRON_CURATED_MESSAGE_SYSTEM_FEATURES,
  getTronStakingStats,
});

export const stakingProducts: readonly StakingProductAdapter[] = [
  ...ethereum,
  ...solana,
  ...cardano,
  tron,
];

export const stakingProductRepository = createStakingProductRepository({
  adapters: stakingProducts,
});
