import { selectSelectedDevice } from '@velto-common/device';
import { type RootState, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type ExchangeQuote,
  exchangeThunks,
  selectExchangeSelectedSendAccount,
  selectTradingExchangeSelectedQuote,
  type TradeFailure,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useCallback, useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { buildTradingUrl, toReturnUrl, useProviderPage } from '../provider';
import { type SignAndSend, useSignAndSend } from './useSignAndSend';

export type ExchangeFlowType = 'approve' | 'revoke' | 'revoke-and-approve' | 'swap' | 'sign-data';

type Confirmation = {
  receiveAddress: string;
  trade: ExchangeQuote | undefined;
  approvalFlow: boolean;
  nextStep?: () => void;
};

type FlowOptions = { flowType: ExchangeFlowType } & Partial<
  Pick<Parameters<typeof useProviderPage>[0], 'onBack' | 'onRefused'>
>;

const doNothing = () => {};

/** Every order goes to the service with a way back from its provider's page. */
function useOrderDetails(showPage: ReturnType<typeof useProviderPage>['showPage']) {
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (given?: ExchangeQuote) => {
      const trade = given ?? selectTradingExchangeSelectedQuote(getState());
      if (!trade) {
        console.error('Trade or selectedQuote is required to getCommonFunctions');
        return undefined;
      }
      const { orderId } = trade;
      const returnLink = buildTradingUrl({ actionType: 'trade', tradeType: 'exchange', orderId });
      return {
        returnUrl: toReturnUrl(returnLink),
        triggerAnalyticsTradeConfirmation: () =>
          analytics.report({
            type: events.tradingConfirmTradeEvent.name,
            payload: { type: 'exchange' },
          }),
        processResponseData: ({ tradeForm }: ExchangeQuote) => {
          if (tradeForm) showPage({ form: tradeForm.form, returnLink });
        },
      };
    },
    [analytics, getState, showPage],
  );
}

type GetDetails = ReturnType<typeof useOrderDetails>;

function useConfirmTrade(getDetails: GetDetails) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  /** A second request for the order that is being made waits for it. */
  const confirmation = useRef<{ orderId: string; made: Promise<boolean>; end: () => void }>(
    undefined,
  );
  useEffect(() => () => confirmation.current?.end(), []);
  return useCallback(
    async ({ trade, ...confirmed }: Confirmation): Promise<boolean> => {
      const details = getDetails(trade);
      const account = selectExchangeSelectedSendAccount(getState());
      if (!trade || !account || !details) {
        console.error('Trade, send account and common functions are required to confirm trade');
        return false;
      }
      if (confirmation.current?.orderId === trade.orderId) return confirmation.current.made;
      const asked = dispatch(
        exchangeThunks.confirmTradeThunk({ ...confirmed, ...details, trade, account }),
      );
      const make = async () => {
        const answer = await asked;
        if (exchangeThunks.confirmTradeThunk.fulfilled.match(answer))
          return answer.payload !== undefined;
        throw (answer.payload as TradeFailure | undefined) ?? answer.error;
      };
      const made = make().finally(() => {
        confirmation.current = undefined;
      });
      confirmation.current = { orderId: trade.orderId, made, end: () => asked.abort() };
      return made;
    },
    [dispatch, getDetails, getState],
  );
}

function useSignData(getDetails: GetDetails) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  return useCallback(
    async ({ nextStep, onError }: Parameters<SignAndSend>[0]): Promise<boolean> => {
      const details = getDetails();
      const account = selectExchangeSelectedSendAccount(getState());
      const device = selectSelectedDevice(getState());
      if (!details || !account || !device) return false;
      const signed = await dispatch(
        exchangeThunks.signDataAndConfirmThunk({ ...details, account, device, nextStep }),
      );
      if (exchangeThunks.signDataAndConfirmThunk.fulfilled.match(signed)) return true;
      onError(signed.payload ?? { type: 'sign-error' });
      return false;
    },
    [dispatch, getDetails, getState],
  );
}

/** The screens of an exchange have the order made here, and the transaction or the data signed. */
export function useExchangeFlow({ onBack = doNothing, onRefused }: FlowOptions) {
  const { showPage, openWaitingPage } = useProviderPage({ type: 'exchange', onBack, onRefused });
  const getDetails = useOrderDetails(showPage);
  const isDexExchange = useSelector(
    (state) => selectTradingExchangeSelectedQuote(state)?.isDex === true,
  );
  return {
    ...useSignAndSend('exchange'),
    signDataAndConfirm: useSignData(getDetails),
    confirmTrade: useConfirmTrade(getDetails),
    openWaitingPage,
    isDexExchange,
  };
}
