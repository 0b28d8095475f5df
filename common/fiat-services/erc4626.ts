import { BigNumber } from '@korvel/utils';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { RatesConnect } from './connect';

/** The asset behind a vault's token, and how much of it one share is worth. */
export const createFetchErc4626UnderlyingAsset =
  ({ getKorvelConnect }: { getKorvelConnect: () => RatesConnect }) =>
  async ({ coin, contract }: { coin: NetworkSymbol; contract: string }) => {
    const answer = await getKorvelConnect().blockchainGetContractInfo({
      coin,
      contract,
      protocols: ['erc4626'],
    });
    if (!answer.success) throw new Error(`Error fetching ERC4626 token info for ${contract}`);
    const fail = (missing: string): never => {
      throw new Error(`ERC4626 token ${contract} is missing ${missing}`);
    };
    const vault = answer.payload.protocols?.erc4626 ?? fail('ERC4626 data');
    const asset = vault.asset ?? fail('underlying asset data');
    const assetsPerShare = vault.convertToAssets1Share || fail('convertToAssets1Share');
    return {
      contract: toTokenAddress(asset.contract),
      exchangeRate: new BigNumber(assetsPerShare).shiftedBy(-asset.decimals),
    };
  };
