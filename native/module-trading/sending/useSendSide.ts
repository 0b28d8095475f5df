import { selectAccountByKey, selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  type CryptoId,
  cryptoIdToNetworkAndContractAddress,
  selectTradingCoinInfoByCryptoId,
  selectTradingSendCoin,
  tradingActions,
  tradingExchangeActions,
  tradingSellActions,
} from '@velto-common/trading';
import type { Account, AccountKey, AccountToken } from '@velto-common/wallet-types';
import { findToken, getCryptoId, isAccountFailed } from '@velto-common/wallet-utils';
import type { Network } from '@velto-networks/core';
import { useEffect } from 'react';
import type { PaidTradeType } from '../transaction/tradeForm';

export type SendSide = {
  account: Account;
  network: Network;
  cryptoId: CryptoId;
  /** The network's own coin is traded where there is no token. */
  token?: AccountToken;
};

/** The form begins with the first account that has something to give. Accounts that are only watched can't sign. */
export const selectFirstSendKey = (state: RootState): AccountKey | undefined =>
  selectIsPortfolioTrackerDevice(state)
    ? undefined
    : selectVisibleDeviceAccounts(state).find(
        (one) =>
          !isAccountFailed(one) &&
          !one.empty &&
          selectTradingCoinInfoByCryptoId(state, getCryptoId(one.symbol)) !== undefined,
      )?.key;

/** The first account with coins gives them until the user says otherwise. */
export function useSendSide(type: PaidTradeType): SendSide | undefined {
  const dispatch = useDispatch();
  const cryptoId = useSelector((state) => selectTradingSendCoin(state, type));
  const account = useSelector((state) =>
    selectAccountByKey(state, state.trading[type].sendAccountKey),
  );
  const firstKey = useSelector(selectFirstSendKey);
  const first = useSelector((state) => selectAccountByKey(state, firstKey));
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  const token = findToken(account?.tokens, contractAddress);
  const isFitting =
    !!account && network?.symbol === account.symbol && (!contractAddress || token !== undefined);

  const firstSymbol = first?.symbol;
  useEffect(() => {
    const coin = firstSymbol && getCryptoId(firstSymbol);
    if (isFitting || !firstKey || !coin) return;
    const { selectSendAccount } = type === 'sell' ? tradingSellActions : tradingExchangeActions;
    dispatch(selectSendAccount(firstKey));
    dispatch(tradingActions.chooseSendCoin({ type, cryptoId: coin }));
  }, [isFitting, firstKey, firstSymbol, type, dispatch]);

  return isFitting && cryptoId ? { account, network, cryptoId, token } : undefined;
}
