import { useIsFocused } from '@react-navigation/native';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { selectUnsettledSignings } from '@velto-common/send';
import { isFinalStatus, selectTradeInHand, tradingTradesActions } from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import { useEffect } from 'react';
import { isAllowanceForm } from '../transaction/tradeForm';
import { useForgetAmount } from '../transaction/useForgetAmount';
import { useOfferEnd } from '../watching';
import { useOpenTrade } from './useOpenTrade';

/** A payment may have arrived although the answer to it got lost. */
const selectArrivedPayment = (state: RootState, accountKey: AccountKey, orderId: string) =>
  selectUnsettledSignings(state, accountKey).find(
    ({ purpose, hasArrived, what }) =>
      purpose === orderId &&
      hasArrived &&
      what.kind === 'transaction' &&
      !isAllowanceForm(what.form),
  )?.signed.txid;

/** An order that is paid or has ended can't be paid: whoever comes back to its payment is led to the trade. */
export function useOpenPaidTrade(accountKey: AccountKey | undefined, orderId = ''): void {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const openTrade = useOpenTrade(orderId);
  const trade = useSelector((state) => selectTradeInHand(state, orderId));
  const isPaid = trade?.txid !== undefined;
  const arrived = useSelector((state) =>
    accountKey && orderId ? selectArrivedPayment(state, accountKey, orderId) : undefined,
  );
  useEffect(() => {
    if (arrived && !isPaid)
      dispatch(tradingTradesActions.tradePaid({ orderId, txid: arrived, isMevProtected: false }));
  }, [arrived, isPaid, orderId, dispatch]);
  const isEnded =
    useOfferEnd(trade) === 'perhapsPaid' ||
    (!!trade && isFinalStatus(trade.tradeType, trade.data.status));
  const forgetAmount = useForgetAmount();
  const type = trade?.tradeType;
  useEffect(() => {
    if (!isFocused || !(isPaid || isEnded)) return;
    if (isPaid && type && type !== 'buy') forgetAmount(type);
    openTrade();
  }, [isPaid, isEnded, isFocused, openTrade, type, forgetAmount]);
}
