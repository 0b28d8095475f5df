import { StackActions, useNavigation } from '@react-navigation/native';
import { receiveActions } from '@velto-common/receive';
import { type RootState, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type AddressRefusal,
  type BuyQuote,
  buyThunks,
  chooseReceiveAccountThunk,
  findReceiveObstacle,
  getOwnAddressThunk,
  isLoginAsked,
  type ReceiveObstacle,
  selectBuySelectedReceiveAccount,
  selectTradingBuyIsLoading,
  selectTradingBuySelectedQuote,
  type TradingReceiveAccount,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { BrowserWindow } from '@velto-native/link';
import { TradingStackRoutes } from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { buildTradingUrl, toReturnUrl, useBrowserAuth } from '../provider';

/** The user reads why nothing went on. */
type BuyProblem = ReceiveObstacle['type'] | AddressRefusal | 'blocked' | 'refused';

type Running = { abort: (reason?: string) => void };
type Visit = { address: string; window: BrowserWindow };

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
  /** The device shows an address that the user should compare with the one on the screen. */
  const [isComparing, setIsComparing] = useState(false);
  const [problem, setProblem] = useState<BuyProblem>();
  const { prepareWindow, openPage } = useBrowserAuth({ type: 'buy' });
  const running = useRef<Running>(null);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      // No provider's page opens any more after leaving.
      running.current?.abort('Component unmounted');
    };
  }, []);

  const orderId = quote?.orderId ?? '';
  const isLoading = isOrdering || isBusy;
  const canProceed = !!quote && !!receive && !isLoading;
  const obstacle =
    quote && receive
      ? findReceiveObstacle(receive.account, quote.receiveCurrency, quote.receiveStringAmount)
      : undefined;

  /** The provider gets an address that is the account's own, and a window for its page. */
  async function prepareVisit(receiver: TradingReceiveAccount): Promise<Visit | undefined> {
    // The device has to show a Cardano address first, and a window would lie over what is to be compared.
    const isShownFirst = receiver.account.networkType === 'cardano';
    const early = isShownFirst ? undefined : prepareWindow();
    setIsComparing(isShownFirst);
    const checking = dispatch(getOwnAddressThunk(receiver));
    running.current = checking;
    const own = await checking;
    setIsComparing(false);
    const isOwn = getOwnAddressThunk.fulfilled.match(own);
    if (isOwn && !isGone.current) return { address: own.payload, window: early ?? prepareWindow() };
    early?.dismiss();
    if (!isOwn) setProblem(own.payload ?? 'not-confirmed');
    return undefined;
  }

  /** The provider answers the order with a page, or writes to the user instead. */
  async function makeOrder({ account, address: chosen }: TradingReceiveAccount, visit: Visit) {
    let page: ReturnType<typeof openPage> | undefined;
    const returnLink = buildTradingUrl({ actionType: 'trade', tradeType: 'buy', orderId });
    const making = dispatch(
      buyThunks.confirmTradeThunk({
        returnUrl: toReturnUrl(returnLink),
        address: visit.address,
        account,
        triggerAnalyticsTradeConfirmation: () =>
          analytics.report({
            type: events.tradingConfirmTradeEvent.name,
            payload: { type: 'buy' },
          }),
        processResponseData: ({ tradeForm }) => {
          // Receiving offers another address from now on, as the provider knows this one.
          if (chosen) dispatch(receiveActions.touchAddress({ accountKey: account.key, ...chosen }));
          if (tradeForm)
            page = openPage({ form: tradeForm.form, returnLink, window: visit.window });
        },
      }),
    );
    running.current = making;
    const { payload: order } = await making;
    return { order: order as BuyQuote | undefined, page };
  }

  const openTrade = () =>
    navigation.dispatch(StackActions.replace(TradingStackRoutes.TradingHistoryDetail, { orderId }));

  async function buy(isAfterLogin = false): Promise<void> {
    // Another wallet may have been selected behind the login page.
    const receiver = selectBuySelectedReceiveAccount(getState());
    const visit = receiver && (await prepareVisit(receiver));
    if (!visit) return;
    const { order, page } = await makeOrder(receiver, visit);
    if (!page) {
      visit.window.dismiss();
      if (order && !isGone.current) openTrade();
      return;
    }
    const end = await page;
    if (end === 'blocked' || end === 'refused') return setProblem(end);
    const isPaid = end === 'success';
    if (order && isLoginAsked(order)) {
      // The provider knows its customer now, and takes the same order. The user decides when it asks a second time.
      if (isPaid && !isAfterLogin && !isGone.current) await buy(true);
      return;
    }
    // The next purchase gets another address, unless the user has chosen otherwise.
    const { key: accountKey } = receiver.account;
    const isStillChosen = selectBuySelectedReceiveAccount(getState())?.account.key === accountKey;
    if (isPaid && isStillChosen) dispatch(chooseReceiveAccountThunk({ accountKey, type: 'buy' }));
    if (isGone.current) return;
    if (isPaid)
      analytics.report({ type: events.tradingSuccessEvent.name, payload: { type: 'buy' } });
    // The service knows whether the order was paid, however the page was left.
    openTrade();
  }

  const confirmTrade = async () => {
    if (!canProceed || obstacle) return;
    setProblem(undefined);
    setIsBusy(true);
    try {
      await buy();
    } finally {
      setIsBusy(false);
    }
  };
  return {
    confirmTrade,
    canProceed: canProceed && !obstacle,
    isLoading,
    isComparing,
    problem,
    obstacle,
  };
}
