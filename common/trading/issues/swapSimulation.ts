import { BigNumber } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import {
  getAssetDiffTransferAmount,
  getEvmSimulationSummary,
  isTxSimulationResultWithMethods,
  type TxSimulationAction,
  type TxSimulationResult,
  useTxSimulation,
} from '@velto-common/tx-simulation';
import { getNetwork } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { Account } from '@velto-common/wallet-types';
import { fromEther } from '@velto-common/wallet-utils';
import { useMemo } from 'react';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import { selectTradingExchangeSelectedQuote } from '../exchange/exchangeSlice';
import type { CryptoId, ExchangeQuote } from '../records/quotes';
import { getExchangeIssue, useExchangeFiatDeviation } from './exchangeIssue';

/** The simulation has no switch. */
export const selectIsTradingTxSimulationEnabled = (_state?: unknown): boolean => true;

const NO_FEE = {
  nonce: '0',
  gasLimit: '0x0',
  maxFeePerGas: '0x0',
  maxPriorityFeePerGas: '0x0',
} as const;

function getDexSimulationAction(
  quote: ExchangeQuote | undefined,
  account: Account | undefined,
  sourceOrigin: string,
): TxSimulationAction | undefined {
  const chainId = account && getNetwork(account.symbol).chainId;
  if (!quote?.isDex || account?.networkType !== 'ethereum' || !chainId) return undefined;
  const { path, descriptor } = account;
  if (quote.signData?.type === 'eip712-typed-data')
    return {
      method: 'ethereumSignTypedData',
      payload: { path, metamask_v4_compat: true, data: quote.signData.data },
      fromAddress: descriptor,
      sourceOrigin,
    };
  if (!quote.dexTx) return undefined;
  const { from, to, data, value } = quote.dexTx;
  try {
    const transaction = { to, data, chainId, value: fromEther(value).toWei('hex'), ...NO_FEE };
    return {
      method: 'ethereumSignTransaction',
      payload: { path, transaction },
      fromAddress: from,
      sourceOrigin,
    };
  } catch (error) {
    console.error('Failed to compose DEX tx simulation action', error);
    return undefined;
  }
}

type Options = { account: Account | undefined; isEnabled: boolean; sourceOrigin: string };

type DexSimulation = {
  isEnabled: boolean;
  isLoading: boolean;
  error: Error | null;
  data?: TxSimulationResult;
};

/** The scan service tries the selected offer out as it would be signed. */
export function useDexExchangeTxSimulation({
  account,
  isEnabled,
  sourceOrigin,
}: Options): DexSimulation {
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const action = useMemo(
    () => (isEnabled ? getDexSimulationAction(quote, account, sourceOrigin) : undefined),
    [quote, account, isEnabled, sourceOrigin],
  );
  const query = useTxSimulation(action)?.txSimulationQuery;
  return {
    isEnabled: query !== undefined,
    isLoading: query?.isFetching ?? false,
    error: query?.error ?? null,
    data: query?.data,
  };
}

const METHODS = ['ethereumSignTransaction', 'ethereumSignTypedData'];

/** The amount is in whole units, and null when nobody could tell what the swap would bring. */
export function getSimulatedReceiveAmount(
  result: TxSimulationResult | undefined,
  receive: CryptoId | undefined,
): string | null {
  if (!isTxSimulationResultWithMethods(METHODS, result) || !receive) return null;
  const { contractAddress } = cryptoIdToNetworkAndContractAddress(receive);
  const diff = getEvmSimulationSummary(result.payload).assetsDiffs.find(({ asset_type, asset }) =>
    contractAddress
      ? asset_type === 'ERC20' && asset.address?.toLowerCase() === contractAddress.toLowerCase()
      : asset_type === 'NATIVE',
  );
  const amounts = (diff?.in ?? []).map((transfer) =>
    getAssetDiffTransferAmount(transfer, diff?.asset.decimals),
  );
  if (!amounts.length || amounts.includes(undefined)) return null;
  const sum = BigNumber.sum(...(amounts as BigNumber[]));
  return sum.gt(0) ? sum.toFixed() : null;
}

export function useExchangeIssue(options: Options) {
  const quote = useSelector(selectTradingExchangeSelectedQuote);
  const fiatCurrency = useSelector(selectBaseCurrency);
  const { data, isLoading } = useDexExchangeTxSimulation(options);
  const simulated = getSimulatedReceiveAmount(data, quote?.receive);
  const fiatDeviation = useExchangeFiatDeviation({
    sendCryptoId: quote?.send,
    sendAmount: quote?.sendStringAmount,
    receiveCryptoId: quote?.receive,
    receiveAmount: simulated ?? quote?.receiveStringAmount,
    fiatCurrency,
  });
  const issue = getExchangeIssue({ simulationResult: data, fiatDeviation });
  return { issue, isSimulationLoading: isLoading, isSimulation: data !== undefined };
}
