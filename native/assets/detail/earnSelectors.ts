import {
  selectWalletAssetAmount,
  selectWalletAssetContractAddress,
  selectWalletAssetSymbol,
  selectWalletAssetUnstakedAccounts,
  type WalletAssetKey,
} from '@velto-common/assets';
import { type RootState, returnStableArrayIfEmpty } from '@velto-common/redux-utils';
import {
  getStakingLimitsByNetworkSymbol,
  isSupportedStakingNetworkSymbol,
} from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { isPositiveBalance } from '@velto-common/wallet-utils';
import { selectIsEarnBannerClosed } from '@velto-native/banners';

/** Only a network's own coin is staked. */
function selectStakedSymbol(state: RootState, assetKey: WalletAssetKey | undefined) {
  const symbol = selectWalletAssetSymbol(state, assetKey);
  const isCoin = !selectWalletAssetContractAddress(state, assetKey);
  return symbol && isCoin && isSupportedStakingNetworkSymbol(symbol) ? symbol : undefined;
}

export const selectShouldShowWalletAssetEarnSection = (
  state: RootState,
  assetKey: WalletAssetKey | undefined,
): boolean =>
  isPositiveBalance(selectWalletAssetAmount(state, assetKey)) &&
  selectStakedSymbol(state, assetKey) !== undefined;

export function selectWalletAssetStakingBannerAccounts(
  state: RootState,
  assetKey: WalletAssetKey | undefined,
): Account[] {
  const symbol = selectStakedSymbol(state, assetKey);
  const isOffered =
    symbol && getStakingLimitsByNetworkSymbol(symbol) && !selectIsEarnBannerClosed(state, symbol);
  return returnStableArrayIfEmpty(
    isOffered ? selectWalletAssetUnstakedAccounts(state, assetKey) : undefined,
  );
}
