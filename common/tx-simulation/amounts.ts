import { STELLAR_DECIMALS } from '@korvel/network-stellar/constants';
import { BigNumber } from '@korvel/utils';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import { U_INT_32 } from '@velto-common/wallet-constants';
import { asAmountSubunit, subunitsToUnits } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { AssetDiff, AssetTransfer, GasEstimation } from './answer';

/** In whole units. */
export function getAssetDiffTransferAmount(
  { raw_value, value }: AssetTransfer,
  decimals?: number,
): BigNumber | undefined {
  const raw = new BigNumber(raw_value ?? Number.NaN);
  if (decimals !== undefined && raw.isFinite())
    return subunitsToUnits({ value: asAmountSubunit(raw), decimals });
  const units = new BigNumber(value ?? Number.NaN);
  return units.isFinite() ? units : undefined;
}

const toLabel = (amount: BigNumber | undefined, symbol: string) =>
  amount ? `${amount.toFixed()} ${symbol}` : symbol;

type Labelled = Pick<AssetDiff, 'asset'>;

export const getSolanaAssetDiffLabel = (
  { asset }: Labelled,
  transfer: AssetTransfer,
  symbol: NetworkSymbol,
): string =>
  toLabel(
    getAssetDiffTransferAmount(transfer, asset.decimals),
    asset.symbol || getNetworkDisplaySymbol(symbol),
  );

export const getStellarAssetDiffLabel = (
  { asset }: Labelled,
  transfer: AssetTransfer,
  symbol: NetworkSymbol,
): string =>
  toLabel(
    getAssetDiffTransferAmount(transfer, STELLAR_DECIMALS),
    (asset.symbol ?? asset.code) || getNetworkDisplaySymbol(symbol),
  );

/** A gas limit in hex, where the service has found a sensible one. */
export function getGasLimitFromGasEstimation(
  estimation: GasEstimation | undefined,
): `0x${string}` | undefined {
  const { status, estimate = '' } = estimation ?? {};
  if (status !== 'Success' || !/^(0x[0-9a-f]+|\d+)$/i.test(estimate)) return undefined;
  const gas = BigInt(estimate.toLowerCase());
  return gas > 0n && gas <= BigInt(U_INT_32) ? `0x${gas.toString(16)}` : undefined;
}
