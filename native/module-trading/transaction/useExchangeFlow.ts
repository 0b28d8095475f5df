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
import type { TradeSignFailure } from './signTrade';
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

/** The screens of an exchange have the order made here, and the transaction or the data signed. */
export function useExchangeFlow({ onBack = doNothing, onRefused }: FlowOptions) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const { showPage, openWaitingPage } = useProviderPage({ type: 'exchange', onBack, onRefused });
  const signing = useSignAndSend('exchange');
  const isDexExchange = useSelector(
    (state) => selectTradingExchangeSelectedQuote(state)?.isDex === true,
  );

  const getCommonFunctions = useCallback(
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

  /** A second request for the order that is being made waits for it. */
  const confirmation = useRef<{ orderId: string; made: Promise<boolean>; end: () => void }>(
    undefined,
  );
  useEffect(() => () => confirmation.current?.end(), []);
  const confirmTrade = useCallback(
    async ({ trade, ...details }: Confirmation): Promise<boolean> => {
      const common = getCommonFunctions(trade);
      const account = selectExchangeSelectedSendAccount(getState());
      if (!trade || !account || !common) {
        console.error('Trade, send account and common functions are required to confirm trade');
        return false;
      }
      if (confirmation.current?.orderId === trade.orderId) return confirmation.current.made;
      const asked = dispatch(
        exchangeThunks.confirmTradeThunk({ ...details, ...common, trade, account }),
      );
      const make = async () => {
        const confirmed = await asked;
        if (exchangeThunks.confirmTradeThunk.fulfilled.match(confirmed))
          return confirmed.payload !== undefined;
        throw (confirmed.payload as TradeFailure | undefined) ?? confirmed.error;
      };
      const made = make().finally(() => {
        confirmation.current = undefined;
      });
      confirmation.current = { orderId: trade.orderId, made, end: () => asked.abort() };
      return made;
    },
    [dispatch, getCommonFunctions, getState],
  );

  const signDataAndConfirm = useCallback(
    async ({ nextStep, onError }: Parameters<SignAndSend>[0]): Promise<boolean> => {
      const common = getCommonFunctions();
      const account = selectExchangeSelectedSendAccount(getState());
      const device = selectSelectedDevice(getState());
      if (!common || !account || !device) return false;
      const signed = await dispatch(
        exchangeThunks.signDataAndConfirmThunk({ ...common, account, device, nextStep }),
      );
      if (exchangeThunks.signDataAndConfirmThunk.fulfilled.match(signed)) return true;
      onError((signed.payload as TradeSignFailure | undefined) ?? { type: 'sign-error' });
      return false;
    },
    [dispatch, getCommonFunctions, getState],
  );

  return { ...signing, signDataAndConfirm, confirmTrade, openWaitingPage, isDexExchange };
}
