import { receiveActions } from '@velto-common/receive';
import { useDispatch, useServices } from '@velto-common/redux-utils';
import {
  type AddressRefusal,
  type BuyQuote,
  buyThunks,
  getOwnAddressThunk,
  type TradingReceiveAccount,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { BrowserWindow } from '@velto-native/link';
import { useEffect, useRef, useState } from 'react';
import { buildTradingUrl, toReturnUrl, useBrowserAuth } from '../provider';

type Running = { abort: (reason?: string) => void };
type Visit = { address: string; window: BrowserWindow };

/** The order is made in two steps, both of which end when the screen is left. */
export function usePurchaseOrder() {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const { prepareWindow, openPage } = useBrowserAuth({ type: 'buy' });
  /** The device shows an address that the user should compare with the one on the screen. */
  const [isComparing, setIsComparing] = useState(false);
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

  /** The provider gets an address that is the account's own, and a window for its page. */
  async function prepareVisit(
    receiver: TradingReceiveAccount,
  ): Promise<Visit | { refusal?: AddressRefusal }> {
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
    return isOwn ? {} : { refusal: own.payload ?? 'not-confirmed' };
  }

  /** The provider answers the order with a page, or writes to the user instead. */
  async function makeOrder(
    orderId: string,
    { account, address: chosen }: TradingReceiveAccount,
    visit: Visit,
  ) {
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

  return { prepareVisit, makeOrder, isComparing, isGone };
}
