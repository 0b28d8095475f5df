import { useDispatch } from '@velto-common/redux-utils';
import { useNativeStyles } from '@velto-native/theme';
import { syncAllAccountsWithBlockchainThunk } from '@velto-native/wallet-core';
import { type RefObject, useState } from 'react';
import { RefreshControl } from 'react-native';
import type { PortfolioGraphHandle } from './portfolio/PortfolioGraph';

type Options = {
  isDiscoveredDeviceAccountless: boolean;
  portfolioGraphRef: RefObject<PortfolioGraphHandle | null>;
};

/** A pull reads the graph and all accounts again. Where there is nothing to read, nothing can be pulled. */
export function useHomeRefreshControl({
  isDiscoveredDeviceAccountless,
  portfolioGraphRef,
}: Options) {
  const dispatch = useDispatch();
  const { colors } = useNativeStyles().utils;
  const [refreshing, setRefreshing] = useState(false);
  if (isDiscoveredDeviceAccountless) return undefined;
  const refresh = async () => {
    setRefreshing(true);
    await Promise.allSettled([
      portfolioGraphRef.current?.refetchGraph({ forceRefetch: true }),
      dispatch(syncAllAccountsWithBlockchainThunk()),
    ]);
    setRefreshing(false);
  };
  return (
    <RefreshControl
      refreshing={refreshing}
      onRefresh={refresh}
      tintColor={colors.elementFillBrandBold}
      colors={[colors.elementFillBrandBold]}
    />
  );
}
