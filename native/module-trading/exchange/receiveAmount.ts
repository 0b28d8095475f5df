// A leaf: the preview and the judgement of its swap both need these.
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

/** What the scan service is told about who asks. Nothing opens this link. */
export const TRADING_DEX_SOURCE_ORIGIN = 'korvel-velto-native://trading-dex-swap';

/** For the swap that was confirmed: before that an offer holds nothing to try out, or its approval. */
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

/** As tried out, else as quoted. */
export function useExchangeReceiveAmount(quote: ExchangeQuote | undefined) {
  const { isLoading, data } = useDexExchangeTxSimulation();
  const simulated = getSimulatedReceiveAmount(data, quote?.receive);
  // An estimate needs no more digits than an offer has.
  const estimate = simulated && new BigNumber(simulated).dp(8, BigNumber.ROUND_DOWN).toFixed();
  return { isLoading, receiveAmount: estimate ?? quote?.receiveStringAmount };
}
