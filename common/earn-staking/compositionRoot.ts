import type { AppDispatch } from '@velto-common/redux-utils';
import type { StakingProductAdapter } from './adapter';
import type { StakingDeviceAccess } from './deviceAccess';
import { createStakingProductRepository, type StakingProductRepository } from './repository';
import type { StakingPlatform } from './schemas';
import { stakingActions } from './state/stakingReducer';

export type StakingServices = {
  stakingProductRepository: StakingProductRepository;
  /** Publishes the products in the state: once, at start. */
  loadStakingProducts: () => void;
  deviceAccess: StakingDeviceAccess;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    staking: StakingServices;
  }
}

export function createStakingCompositionRoot({
  adapters,
  dispatch,
  platform,
  deviceAccess,
}: {
  adapters: readonly StakingProductAdapter[];
  dispatch: AppDispatch;
  platform: StakingPlatform;
  deviceAccess: StakingDeviceAccess;
}): StakingServices {
  const stakingProductRepository = createStakingProductRepository({ adapters });
  const descriptors = stakingProductRepository.list().map(({ descriptor }) => descriptor);
  return {
    stakingProductRepository,
    loadStakingProducts: () =>
      dispatch(stakingActions.productsRegistered({ platform, descriptors })),
    deviceAccess,
  };
}
