import { StackActions, useNavigation } from '@react-navigation/native';
import { type RootState, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type AddressRefusal,
  chooseReceiveAccountThunk,
  findReceiveObstacle,
  isLoginAsked,
  type ReceiveObstacle,
  selectBuySelectedReceiveAccount,
  selectTradingBuyIsLoading,
  selectTradingBuySelectedQuote,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { usePurchaseOrder } from './usePurchaseOrder';

/** The user reads why nothing went on. */
type BuyProblem = ReceiveObstacle['type'] | AddressRefusal | 'blocked' | 'refused';

/** A purchase goes from the offer on the screen to the provider's page and the trade's detail. */
export function useBuyPreviewFlow() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const quote = useSelector(selectTradingBuySelectedQuote);
  const receive = useSelector(selectBuySelectedReceiveAccount);
  const isOrdering = useSelector(selectTradingBuyIsLoading);
  const [isBusy, setIsBusy] = useState(false);
  const [problem, setProblem] = useState<BuyProblem>();
  const { prepareVisit, makeOrder, isComparing, isGone } = usePurchaseOrder();

  const isLoading = isOrdering || isBusy;
  const obstacle =
    quote && receive
      ? findReceiveObstacle(receive.account, quote.receiveCurrency, quote.receiveStringAmount)
      : undefined;
  const canProceed = !!quote && !!receive && !isLoading && !obstacle;

  async function buy(orderId: string, isAfterLogin = false): Promise<void> {
    // Another wallet may have been selected behind the login page.
    const receiver = selectBuySelectedReceiveAccount(getState());
    if (!receiver) return;
    const visit = await prepareVisit(receiver);
    if (!('address' in visit)) return setProblem(visit.refusal);
    const { order, page } = await makeOrder(orderId, receiver, visit);
    const openTrade = () =>
      navigation.dispatch(
        StackActions.replace(TradingStackRoutes.TradingHistoryDetail, { orderId }),
      );
    if (!page) {
      visit.window.dismiss();
      if (order && !isGone.current) openTrade();
      return;
    }
    const end = await page;
    if (end === 'blocked' || end === 'refused') return setProblem(end);
    const isDone = end === 'success';
    if (order && isLoginAsked(order)) {
      // The provider knows its customer now, and takes the same order. The user decides when it asks a second time.
      if (isDone && !isAfterLogin && !isGone.current) await buy(orderId, true);
      return;
    }
    // The next purchase gets another address, unless the user has chosen otherwise.
    const { key: accountKey } = receiver.account;
    const isStillChosen = selectBuySelectedReceiveAccount(getState())?.account.key === accountKey;
    if (isDone && isStillChosen) dispatch(chooseReceiveAccountThunk({ accountKey, type: 'buy' }));
    if (isGone.current) return;
    if (isDone)
      analytics.report({ type: events.tradingSuccessEvent.name, payload: { type: 'buy' } });
    // The service knows whether the order was paid, however the page was left.
    openTrade();
  }

  const confirmTrade = async () => {
    if (!canProceed) return;
    setProblem(undefined);
    setIsBusy(true);
    try {
      await buy(quote.orderId);
    } finally {
      setIsBusy(false);
    }
  };
  return { confirmTrade, canProceed, isLoading, isComparing, problem, obstacle };
}
