import { selectAccountByKey } from '@velto-common/accounts';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { selectSendFormDraftByKey } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { selectFeeLevels } from '@velto-native/transaction-management';
import { getCardanoTokenSendMinAdaAmount, isCardanoTokenSendAdaInsufficient } from './leastAda';

const createSelector = createWeakMapSelector.withTypes<RootState>();

export const selectDestinationTagFromDraft = (
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): string | undefined => selectSendFormDraftByKey(state, accountKey, tokenContract)?.destinationTag;

/** A Cardano token travels with some of the coin: how much, and what there is of it. */
const selectCardanoTokenSend = createSelector(
  [
    (state, accountKey: AccountKey) => selectAccountByKey(state, accountKey),
    (state, accountKey: AccountKey, tokenContract?: string) =>
      selectSendFormDraftByKey(state, accountKey, tokenContract),
    selectFeeLevels,
    (_state, _accountKey: AccountKey, tokenContract?: string) => tokenContract,
  ],
  (account, draft, levels, tokenContract) => {
    if (account?.networkType !== 'cardano' || !tokenContract) return undefined;
    const { symbol, balance } = account;
    const composedFeeLevel = levels[draft?.selectedFee ?? 'normal'];
    const outputs = draft?.outputs ?? [{ address: '', token: tokenContract }];
    return {
      balance,
      composedFeeLevel,
      minAdaAmount: getCardanoTokenSendMinAdaAmount({ symbol, outputs, composedFeeLevel }),
    };
  },
);

/** Null while nothing has been composed. */
export function selectCardanoTokenSendMinAdaAmount(
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): string | null | undefined {
  const send = selectCardanoTokenSend(state, accountKey, tokenContract);
  return send && (send.composedFeeLevel ? send.minAdaAmount : null);
}

export function selectIsCardanoTokenSendAdaInsufficient(
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): boolean {
  const send = selectCardanoTokenSend(state, accountKey, tokenContract);
  if (!send) return false;
  const { composedFeeLevel } = send;
  if (composedFeeLevel?.type === 'error' && composedFeeLevel.error === 'UTXO_BALANCE_INSUFFICIENT')
    return true;
  return isCardanoTokenSendAdaInsufficient(send);
}
