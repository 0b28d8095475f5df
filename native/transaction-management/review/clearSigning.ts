// Whether the device will put a contract call into words.
import { getFirmwareVersionArray, isNewerOrEqual } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import { WRAPPED_NATIVE_MIN_FIRMWARE } from '@velto-common/wallet-constants';
import type {
  Account,
  AmountInUnits,
  KorvelDevice,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  convertAmountSubunitsToUnits,
  getEvmTransactionPurpose,
  isEvmApprovalTx,
} from '@velto-common/wallet-utils';
import {
  decodeClearSignedSwap,
  getEvmClearSignedSwapCoverage,
  isEvmClearSigningTx,
  NATIVE_CURRENCY,
  type SwapCoverage,
  type SwapLeg,
} from '@velto-networks/ethereum';

type ContractCall = {
  account: Account;
  device?: KorvelDevice;
  precomposedTx: PrecomposedTransaction;
  transactionData?: string;
};

type TradingForm = { type: 'buy' | 'sell' | 'exchange' };

const isExchangeTradingForm = (trading?: TradingForm): boolean => trading?.type === 'exchange';

/** Devices name what they lack; one that names nothing has it. */
export const hasCapability = (
  device: KorvelDevice | undefined,
  capability: 'evmApproval' | 'evmClearSigning',
): boolean => device?.type !== 'acquired' || !device.unavailableCapabilities?.[capability];

const getTarget = (tx: PrecomposedTransaction): string | undefined =>
  tx.type === 'final' ? tx.outputs.find(({ address }) => address)?.address : undefined;

export function getClearSignedEvmTradingSwapCoverage({
  account,
  device,
  precomposedTx,
  transactionData: data,
  trading,
}: ContractCall & { trading?: TradingForm }): SwapCoverage | undefined {
  const { networkType, chainId } = getNetwork(account.symbol);
  const isSwap =
    isExchangeTradingForm(trading) &&
    hasCapability(device, 'evmClearSigning') &&
    networkType === 'ethereum';
  if (!isSwap || !data || isEvmApprovalTx(data) || !chainId) return undefined;
  const firmwareVersion = device && getFirmwareVersionArray(device);
  return getEvmClearSignedSwapCoverage({
    chainId,
    to: getTarget(precomposedTx),
    data,
    firmwareVersion,
  });
}

/** For wrapping the network's own coin, or unwrapping it. */
export function isClearSignedWrappedNativeTransaction({
  account,
  device,
  precomposedTx,
  transactionData: data,
}: ContractCall): boolean {
  const { networkType, chainId } = getNetwork(account.symbol);
  const firmware = device && getFirmwareVersionArray(device);
  if (networkType !== 'ethereum' || !chainId || !hasCapability(device, 'evmClearSigning'))
    return false;
  if (!firmware || !isNewerOrEqual(firmware, WRAPPED_NATIVE_MIN_FIRMWARE)) return false;
  const to = getTarget(precomposedTx);
  const purpose = getEvmTransactionPurpose({ networkSymbol: account.symbol, to, data });
  return (purpose === 'wrap' || purpose === 'unwrap') && isEvmClearSigningTx({ chainId, to, data });
}

type ExpectedAsset = { contractAddress?: string | null; decimals: number };

/** Nothing when the call moves another asset than the app believes. */
function formatLeg(leg?: SwapLeg, expected?: ExpectedAsset): AmountInUnits | undefined {
  if (!leg || !expected) return undefined;
  const { contractAddress, decimals } = expected;
  const isExpected =
    leg.token === NATIVE_CURRENCY
      ? !contractAddress
      : leg.token.toLowerCase() === contractAddress?.toLowerCase();
  if (!isExpected || !Number.isInteger(decimals) || decimals < 0) return undefined;
  return convertAmountSubunitsToUnits(leg.amount, decimals);
}

export function getClearSignedSwapAmounts({
  transactionData,
  value,
  send,
  receive,
}: {
  transactionData: string;
  value?: string;
  send?: ExpectedAsset;
  receive?: ExpectedAsset;
}): { sendAmount?: AmountInUnits; receiveAmount?: AmountInUnits } | undefined {
  const swap = decodeClearSignedSwap(transactionData, value);
  const sendAmount = formatLeg(swap?.send, send);
  const receiveAmount = formatLeg(swap?.receive, receive);
  return sendAmount || receiveAmount ? { sendAmount, receiveAmount } : undefined;
}
