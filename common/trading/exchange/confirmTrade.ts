import { receiveActions } from '@velto-common/receive';
import { type CommandApi, createThunk } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { findReceiveObstacle } from '../buy/obstacles';
import { selectTradingProviders } from '../coins/catalogueSelectors';
import { isExpired } from '../payment/expiry';
import { describeFailure, type TradeFailure } from '../payment/failures';
import { findChangedTerms, findWrongDestination, isWorseOffer } from '../payment/faults';
import { askForRefundAddress } from '../payment/freshAddress';
import { type AddressRefusal, askForOwnAddress, getOwnAddressThunk } from '../payment/ownAddress';
import { type ExchangeQuote, isSwappedOnChain } from '../records/quotes';
import type { TradingExchangeTrade, TradingReceiveAccount } from '../records/trades';
import { getTradingApiKeyThunk } from '../service/apiKeys';
import { tradeApi } from '../service/tradeApi';
import { selectTradingTradeByOrderId, tradingTradesActions } from '../trades/tradesSlice';
import { selectExchangeSelectedReceiveAccount, tradingExchangeActions } from './exchangeSlice';
import { judgeSignedSwap, judgeSwapCall } from './judgeSwap';
import { isStillWanted, renewOfferThunk } from './renewOffer';
import { getSwapTerms } from './swapTerms';

export type ConfirmArguments = {
  returnUrl: string;
  /** The preview names this address. */
  receiveAddress: string;
  account: Account;
  trade: ExchangeQuote;
  approvalFlow: boolean;
  triggerAnalyticsTradeConfirmation: () => void;
  processResponseData: (answer: ExchangeQuote) => void;
  nextStep?: () => void;
};

type Api = Pick<CommandApi, 'dispatch' | 'getState' | 'extra' | 'signal'>;
type OwnAddresses = { receiveAddress: string; refundAddress: string };

const refuseAddress = (refusal: AddressRefusal = 'not-confirmed'): TradeFailure => ({
  type: 'address',
  refusal,
});

/** The provider needs two addresses: one for what was swapped, and one for what it can't swap. */
async function getOwnAddresses(
  receiver: TradingReceiveAccount,
  exchange: string,
  { account, receiveAddress }: ConfirmArguments,
  { dispatch, getState, signal }: Api,
): Promise<OwnAddresses | TradeFailure> {
  const own = await askForOwnAddress(dispatch, signal, receiver);
  if (!getOwnAddressThunk.fulfilled.match(own)) return refuseAddress(own.payload);
  const refund = await askForRefundAddress({ dispatch, getState, signal }, { account, exchange });
  if (!getOwnAddressThunk.fulfilled.match(refund)) return refuseAddress(refund.payload);
  if (own.payload !== receiveAddress) return refuseAddress('foreign-address');
  return { receiveAddress, refundAddress: refund.payload };
}

/** The bytes of a swap on the chain are kept for the preview, which shows what they say. */
async function judgeOrder(
  offer: ExchangeQuote,
  order: ExchangeQuote & OwnAddresses,
  account: Account,
  { dispatch, getState, extra }: Api,
): Promise<TradeFailure | undefined> {
  if (order.error) return { type: 'refused', message: order.error };
  const changed = findChangedTerms(offer, order);
  if (changed) return { type: 'fault', fault: changed };
  // A page of the provider's comes before anything that could be paid.
  if (order.tradeForm) return undefined;
  if (!isSwappedOnChain(order)) {
    const fault = findWrongDestination(order, extra.services.networks.addressValidator);
    return fault && { type: 'fault', fault };
  }
  const terms = await getSwapTerms(getState(), order, account, order.receiveAddress);
  if (!terms) return { type: 'service', code: 'failed' };
  const judged = order.status === 'SIGN_DATA' ? judgeSignedSwap(terms) : judgeSwapCall(terms);
  if ('fault' in judged) return { type: 'fault', fault: judged.fault };
  if (isStillWanted(getState(), offer))
    dispatch(tradingExchangeActions.swapRead({ ...judged.swap, orderId: order.orderId }));
  return undefined;
}

export const confirmTradeThunk = createThunk<
  TradingExchangeTrade | undefined,
  ConfirmArguments,
  { rejectValue: TradeFailure }
>('@trading/exchange/confirmTrade', async (args, api) => {
  const { dispatch, getState, rejectWithValue, signal } = api;
  const { account, trade: given, returnUrl } = args;
  if (selectTradingTradeByOrderId(getState(), given.orderId)?.txid)
    return rejectWithValue({ type: 'paid' });
  const fail = (failure: TradeFailure) => {
    if (failure.type === 'fault') dispatch(tradingExchangeActions.offerFailed(given));
    dispatch(tradingExchangeActions.setLastErrorMessage(describeFailure(failure)));
    return rejectWithValue(failure);
  };

  dispatch(tradingExchangeActions.setIsLoading(true));
  try {
    const offer = isExpired(given) ? await dispatch(renewOfferThunk(given)).unwrap() : given;
    if (!offer) return rejectWithValue({ type: 'expired' });
    const receiver = selectExchangeSelectedReceiveAccount(getState());
    if (!receiver) return rejectWithValue({ type: 'receiver' });
    const { receive, receiveStringAmount, exchange } = offer;
    const obstacle = findReceiveObstacle(receiver.account, receive, receiveStringAmount);
    if (obstacle) return rejectWithValue({ type: 'receiver', obstacle });
    const addresses = await getOwnAddresses(receiver, exchange, args, api);
    if ('type' in addresses) return rejectWithValue(addresses);

    args.triggerAnalyticsTradeConfirmation();
    const apiKey = await dispatch(getTradingApiKeyThunk(account.deviceState)).unwrap();
    // The answer says how long the order is good for.
    const wanted = { ...offer, ...addresses, validUntil: undefined };
    const answer = await tradeApi.confirmTrade('exchange', wanted, { returnUrl }, { apiKey });
    const isWanted = () => !signal.aborted && isStillWanted(getState(), offer);
    if (!isWanted()) return undefined;
    if (!answer.success) return fail({ type: 'service', code: answer.error.code });
    // The addresses stay the user's own, whatever the answer names.
    const order = { ...answer.payload, ...addresses };
    const failure = await judgeOrder(offer, order, account, api);
    if (failure) return fail(failure);
    if (!isWanted()) return undefined;
    if (order.tradeForm) {
      args.processResponseData(order);
      return undefined;
    }

    const trade: TradingExchangeTrade = {
      tradeType: 'exchange',
      date: new Date().toISOString(),
      key: order.orderId,
      deviceState: account.deviceState,
      accountKey: account.key,
      receiveAccountKey: receiver.account.key,
      apiKey,
      isFixedRate: selectTradingProviders(getState(), 'exchange')[order.exchange]?.isFixedRate,
      data: order,
    };
    dispatch(tradingTradesActions.saveTrade(trade));
    // Receiving offers another address from now on, as the provider knows this one.
    const { address } = receiver;
    if (address)
      dispatch(receiveActions.touchAddress({ accountKey: receiver.account.key, ...address }));
    if (isWorseOffer(offer, order))
      dispatch(tradingExchangeActions.offerWorsened(offer.receiveStringAmount));
    dispatch(tradingExchangeActions.saveSelectedQuote(order));
    const isSigned = order.status === 'SIGN_DATA';
    dispatch(tradingExchangeActions.setFormStep(isSigned ? 'SIGN_DATA' : 'SEND_TRANSACTION'));
    args.nextStep?.();
    return trade;
  } finally {
    dispatch(tradingExchangeActions.setIsLoading(false));
  }
});
