import type { Ticker } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export type AssetReference = {
  networkSymbol: NetworkSymbol;
  /** Absent for the network's own coin. */
  tokenContract?: string;
};

/** How the price of an asset is asked for. */
export const getAssetTicker = ({
  networkSymbol,
  tokenContract,
  isErc4626Token,
}: AssetReference & { isErc4626Token?: boolean }): Ticker => ({
  symbol: networkSymbol,
  ...(tokenContract && { tokenAddress: toTokenAddress(tokenContract) }),
  ...(isErc4626Token && { protocols: ['erc4626'] }),
});
