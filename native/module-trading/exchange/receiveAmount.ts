// This file imports no other screen: the preview and the judgement of its swap both need it.
import { BigNumber } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  getSimulatedReceiveAmount,
  selectExchangeSelectedSendAccount,
  selectIsTradingTxSimulationEnabled,
  selectTradingExchange,
  useDexExchangeTxSimulation as useDexSimulation,
} from '@velto-common/trading';

/** The scan service is told that this page asks. Nothing opens the link. */
export const TRADING_DEX_SOURCE_ORIGIN = 'korvel-velto-native://trading-dex-swap';

/** An offer that isn't confirmed yet holds nothing to try out, or its approval. */
export function useDexSimulationOptions() {
  const account = useSelector(selectExchangeSelectedSendAccount);
  const isEnabled = useSelector((state) => {
    const { swap, selectedQuote } = selectTradingExchange(state);
    return (
      selectIsTradingTxSimulationEnabled(state) &&
      swap !== undefined &&
      swap.orderId === selectedQuote?.orderId
    );
  });
  return { account, isEnabled, sourceOrigin: TRADING_DEX_SOURCE_ORIGIN };
}

export const useDexExchangeTxSimulation = () => useDexSimulation(useDexSimulationOptions());

/** The amount is what a trial of the swap brought, else what was quoted. */
export function useExchangeReceiveAmount(quote: ExchangeQuote | undefined) {
  const { isLoading, data } = useDexExchangeTxSimulation();
  const simulated = getSimulatedReceiveAmount(data, quote?.receive);
  // An estimate needs no more digits than an offer has.
  const estimate = simulated && new BigNumber(simulated).dp(8, BigNumber.ROUND_DOWN).toFixed();
  return { isLoading, receiveAmount: estimate ?? quote?.receiveStringAmount };
}
