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

/** The products are put together when something first asks for them: no first screen does. */
export function createStakingCompositionRoot({
  listAdapters,
  dispatch,
  platform,
  deviceAccess,
}: {
  listAdapters: () => readonly StakingProductAdapter[];
  dispatch: AppDispatch;
  platform: StakingPlatform;
  deviceAccess: StakingDeviceAccess;
}): StakingServices {
  let repository: StakingProductRepository | undefined;
  const getRepository = () => {
    repository ??= createStakingProductRepository({ adapters: listAdapters() });
    return repository;
  };
  return {
    get stakingProductRepository() {
      return getRepository();
    },
    loadStakingProducts: () => {
      const descriptors = getRepository()
        .list()
        .map(({ descriptor }) => descriptor);
      dispatch(stakingActions.productsRegistered({ platform, descriptors }));
    },
    deviceAccess,
  };
}
