import type { AppDispatch } from '@velto-common/redux-utils';
import type { StakingDeviceAccess } from './deviceAccess';
import type { StakingProductRepository } from './repository';
import type { StakingPlatform } from './schemas';
import { stakingActions } from './state/stakingReducer';

export type StakingServices = {
  stakingProductRepository: StakingProductRepository;
  /** Publishes the products in the state: once, at start. */
  loadStakingProducts: () => Promise<void>;
  deviceAccess: StakingDeviceAccess;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    staking: StakingServices;
  }
}

const NO_PRODUCTS: StakingProductRepository = {
  get: (id) => {
    throw new Error(`Staking product ${id} is not loaded.`);
  },
  list: () => [],
  listBySymbol: () => [],
  isSupportedSymbol: () => false,
};

/** The products come on demand, with all that judges them: no first screen needs either. */
export function createStakingCompositionRoot({
  dispatch,
  platform,
  deviceAccess,
}: {
  dispatch: AppDispatch;
  platform: StakingPlatform;
  deviceAccess: StakingDeviceAccess;
}): StakingServices {
  let repository = NO_PRODUCTS;
  return {
    get stakingProductRepository() {
      return repository;
    },
    loadStakingProducts: async () => {
      ({ stakingProductRepository: repository } = await import('./stakingProducts'));
      const descriptors = repository.list().map(({ descriptor }) => descriptor);
      dispatch(stakingActions.productsRegistered({ platform, descriptors }));
    },
    deviceAccess,
  };
}
