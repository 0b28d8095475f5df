import { BigNumber } from '@korvel/utils';
import { selectCurrentFiatRateByKey } from '@velto-common/fiat-rates';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  getTxSimulationRiskSummary,
  type TxSimulationResult,
  type ValidationRisk,
} from '@velto-common/tx-simulation';
import { getFiatRateKey } from '@velto-common/wallet-utils';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import type { CryptoId } from '../records/quotes';

/** The user is warned when such shares of the sent value don't arrive. */
const THRESHOLD = 0.1;
const HIGH_THRESHOLD = 0.2;

export type FiatDeviation = {
  deviation: number;
  exceedsThreshold: boolean;
  exceedsHighThreshold: boolean;
};

export function getFiatDeviation(sent: number, received: number): FiatDeviation | null {
  if (![sent, received].every((value) => Number.isFinite(value) && value > 0)) return null;
  const deviation = (sent - received) / sent;
  return {
    deviation,
    exceedsThreshold: deviation >= THRESHOLD,
    exceedsHighThreshold: deviation >= HIGH_THRESHOLD,
  };
}

type Exchange = {
  sendCryptoId?: CryptoId;
  sendAmount?: string;
  receiveCryptoId?: CryptoId;
  receiveAmount?: string;
  fiatCurrency: string;
};

function selectWorth(
  state: RootState,
  cryptoId: CryptoId | undefined,
  amount: string | undefined,
  fiatCurrency: string,
): number {
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  if (!network || !amount) return Number.NaN;
  const key = getFiatRateKey(network.symbol, fiatCurrency, contractAddress);
  const rate = selectCurrentFiatRateByKey(state, key)?.rate;
  return new BigNumber(amount).times(rate ?? Number.NaN).toNumber();
}

/** The prices that the app knows tell how much of the value gets lost on the way. */
export function useExchangeFiatDeviation(exchange: Exchange): FiatDeviation | null {
  const { fiatCurrency } = exchange;
  const sent = useSelector((state) =>
    selectWorth(state, exchange.sendCryptoId, exchange.sendAmount, fiatCurrency),
  );
  const received = useSelector((state) =>
    selectWorth(state, exchange.receiveCryptoId, exchange.receiveAmount, fiatCurrency),
  );
  return getFiatDeviation(sent, received);
}

export type ExchangeIssue =
  | { type: 'slippage-too-low'; severity: 'warning' }
  | {
      type: 'high-risk-with-price-impact';
      severity: 'critical';
      validation: ValidationRisk;
      deviation: number;
    }
  | { type: 'high-risk'; severity: 'critical'; validation: ValidationRisk }
  | { type: 'price-impact'; severity: 'warning' | 'critical'; deviation: number };

/** The user is told the worst that can be said of a swap before it is signed. */
export function getExchangeIssue({
  simulationResult,
  fiatDeviation,
}: {
  simulationResult?: TxSimulationResult;
  fiatDeviation: FiatDeviation | null;
}): ExchangeIssue | null {
  const risk = simulationResult && getTxSimulationRiskSummary(simulationResult);
  // Typed data that the service can't try out say nothing against themselves.
  if (risk?.simulationFailure && simulationResult?.method === 'ethereumSignTransaction')
    return { type: 'slippage-too-low', severity: 'warning' };
  const { deviation = 0, exceedsThreshold, exceedsHighThreshold } = fiatDeviation ?? {};
  const validation = risk?.validationRisk;
  if (validation && exceedsThreshold)
    return { type: 'high-risk-with-price-impact', severity: 'critical', validation, deviation };
  if (validation) return { type: 'high-risk', severity: 'critical', validation };
  if (!exceedsThreshold) return null;
  const severity = exceedsHighThreshold ? 'critical' : 'warning';
  return { type: 'price-impact', severity, deviation };
}
