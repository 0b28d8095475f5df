import { composeAllowanceTransactionThunk, readApproval } from '@velto-common/allowances';
import type { RootState } from '@velto-common/redux-utils';
import { createThunk } from '@velto-common/redux-utils';
import { composeSendFormTransactionFeeLevelsThunk, sendFormActions } from '@velto-common/send';
import {
  cryptoIdToNetworkAndContractAddress,
  selectTradingCoinInfoByCryptoId,
  selectTradingExchange,
  selectTradingTradeByOrderId,
} from '@velto-common/trading';
import { selectIsAmountInSats } from '@velto-common/wallet-settings';
import type {
  Account,
  AccountToken,
  ConvertedFeeInfo,
  FeeLevelLabel,
  FinalTransaction,
  FormState,
  PrecomposedLevels,
  PrecomposedTransactionError,
} from '@velto-common/wallet-types';
import type { Network } from '@velto-networks/core';
import { TRADING_MODULE_PREFIX } from './prefix';
import { createFormStateForSendForm, type PaidTradeType, selectTradeToPay } from './tradeForm';

type Arguments = {
  tradeType: PaidTradeType;
  account: Account;
  network: Network;
  feeInfo: ConvertedFeeInfo;
  selectedFeeLevel?: FeeLevelLabel;
  feePerUnit?: string;
  feeLimit?: string;
  maxPriorityFeePerGas?: string;
  maxFeePerGas?: string;
  isSlip24Active: boolean;
};

/** Why there is nothing to sign: "paid" and "incomplete", or a level that can't be paid. */
export type ComposeFailure = PrecomposedTransactionError;

const fail = (error: string): ComposeFailure => ({ type: 'error', error });

/** What comes back for a swap, which the account may never have held. */
function selectCallTokens(state: RootState): AccountToken[] | undefined {
  const { selectedQuote, swap } = selectTradingExchange(state);
  const { contractAddress } = cryptoIdToNetworkAndContractAddress(selectedQuote?.receive);
  if (!contractAddress || swap?.receiveDecimals === undefined) return undefined;
  const coin = selectTradingCoinInfoByCryptoId(state, selectedQuote?.receive);
  const symbol = coin?.symbol.toUpperCase() ?? '';
  const token = { standard: 'ERC20', contract: contractAddress, symbol, name: coin?.name };
  return [{ ...token, decimals: swap.receiveDecimals } as AccountToken];
}

const composeLevels = (
  formState: FormState,
  { account, network, feeInfo, selectedFeeLevel }: Arguments,
) => {
  const [output] = formState.outputs;
  const contract = output?.address ?? '';
  const isApproval = readApproval({ to: contract, data: formState.transactionData }) !== undefined;
  if (!isApproval)
    return composeSendFormTransactionFeeLevelsThunk({
      formState,
      composeContext: { account, network, feeInfo },
    });
  const { feePerUnit, feeLimit, maxFeePerGas, maxPriorityFeePerGas } = formState;
  const customFee = { feePerUnit, feeLimit, maxFeePerGas, maxPriorityFeePerGas };
  return composeAllowanceTransactionThunk({
    feeInfo,
    account,
    contract,
    selectedFee: selectedFeeLevel,
    customFee: feePerUnit ? customFee : undefined,
    data: formState.transactionData,
  });
};

/**
 * Composes the transaction of the trade that is in front, and keeps it with the trade's order. Whatever was
 * composed before for anything else is gone by then.
 */
export const composeTradingTransactionThunk = createThunk<
  FinalTransaction,
  Arguments,
  { rejectValue: ComposeFailure }
>(
  `${TRADING_MODULE_PREFIX}/composeTradingTransaction`,
  async (args, { dispatch, getState, rejectWithValue }) => {
    const { tradeType, account, selectedFeeLevel = 'normal' } = args;
    const { feePerUnit = '', feeLimit = '', maxPriorityFeePerGas, maxFeePerGas } = args;
    dispatch(sendFormActions.dispose());
    const trade = selectTradeToPay(getState(), tradeType);
    if (!trade) return rejectWithValue(fail('incomplete'));
    const { orderId } = trade;
    if (selectTradingTradeByOrderId(getState(), orderId)?.txid)
      return rejectWithValue(fail('paid'));
    const formState = createFormStateForSendForm({
      trade,
      account,
      fee: {
        selectedFee: selectedFeeLevel,
        feePerUnit,
        feeLimit,
        maxPriorityFeePerGas,
        maxFeePerGas,
      },
      isInSats: selectIsAmountInSats(getState(), account.symbol),
      callTokens: selectCallTokens(getState()),
    });
    if (!formState) return rejectWithValue(fail('incomplete'));

    const composed = await dispatch(composeLevels(formState, args) as never as () => unknown);
    const levels = (composed as { payload?: PrecomposedLevels }).payload ?? {};
    const level = levels[selectedFeeLevel] ?? levels.normal ?? Object.values(levels)[0];
    // The user may have gone on to something else.
    if (selectTradeToPay(getState(), tradeType)?.orderId !== orderId)
      return rejectWithValue(fail('incomplete'));
    if (level?.type !== 'final')
      return rejectWithValue(level?.type === 'error' ? level : fail('fees'));
    dispatch(
      sendFormActions.storePrecomposedTransaction({
        formState,
        precomposedTransaction: level,
        accountKey: account.key,
        flow: 'trade',
        purpose: orderId,
      }),
    );
    return level;
  },
);
