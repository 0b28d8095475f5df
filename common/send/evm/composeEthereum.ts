import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import {
  ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT,
  ETH_ESTIMATED_GAS_LIMIT_MULTIPLIER,
  ETH_TRANSFER_BACKUP_GAS_LIMIT,
} from '@velto-common/wallet-constants';
import type {
  Account,
  AccountToken,
  FormState,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  getEthereumEstimateFeeParams,
  getExternalComposeOutput,
  tryGetAccountIdentity,
} from '@velto-common/wallet-utils';
import { type ComposeArguments, getCommandType, type SendFailure } from '../commands';
import { getLevelsToCompose, labelLevels } from '../feeLevels';
import { calculate } from './calculate';
import { readLayer1Fee } from './layer1Fee';
import { withoutPendingPayments } from './spendable';

/** Of a payment between two people. Every network knows it, and it never takes more. */
const PAYMENT_GAS = '21000';

/** A contract may need more gas by the time its block comes; too little and the fee is lost. */
const addMargin = (estimate: string): string =>
  estimate === PAYMENT_GAS
    ? estimate
    : new BigNumber(estimate)
        .times(ETH_ESTIMATED_GAS_LIMIT_MULTIPLIER)
        .integerValue(BigNumber.ROUND_CEIL)
        .toFixed();

/** While there is no recipient, the account itself stands in for one. */
async function estimateGasLimit(
  account: Account,
  { outputs: [output], transactionData, setMaxOutputId }: FormState,
  token: AccountToken | undefined,
): Promise<string> {
  const { symbol, descriptor } = account;
  const to = output?.resolvedAddress || output?.address || descriptor;
  // All of the coins can't be moved in an estimate, which would leave nothing for its fee. All of a token can:
  // its first units cost the recipient's place, and with the gas for none the transfer would fail.
  const all = token?.balance || '0';
  const amount = setMaxOutputId === undefined ? output?.amount || '0' : all;
  const answer = await getKorvelConnect().blockchainEstimateFee({
    coin: asCoinSymbol(symbol),
    identity: tryGetAccountIdentity(account),
    request: {
      blocks: [2],
      specific: {
        from: descriptor,
        ...getEthereumEstimateFeeParams(to, amount, token, transactionData),
      },
    },
  });
  const estimate = answer.success ? answer.payload.levels[0]?.feeLimit : undefined;
  if (estimate && new BigNumber(estimate).gt(0)) return addMargin(estimate);
  return transactionData || token
    ? ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT
    : ETH_TRANSFER_BACKUP_GAS_LIMIT;
}

export const composeEthereumTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments & { isNetworkReserveEnabled: boolean },
  SendFailure
>(
  getCommandType('composeEthereumTransactionFeeLevelsThunk'),
  async ({ formState, composeContext, isNetworkReserveEnabled }, { getState, rejectWithValue }) => {
    const { network, feeInfo } = composeContext;
    const account = withoutPendingPayments(getState(), composeContext.account, formState);
    const composed = getExternalComposeOutput(formState, account, network);
    if (!composed) return {};
    const { output, tokenInfo } = composed;
    const levels = getLevelsToCompose(feeInfo.levels, formState);
    if (!levels.length)
      return rejectWithValue({
        error: 'fee-levels-compose-failed',
        message: 'There are no fees yet.',
      });

    const estimatedFeeLimit =
      formState.ethereumFixedGasLimit || (await estimateGasLimit(account, formState, tokenInfo));
    const layer1Fee = await readLayer1Fee(account, formState, tokenInfo, estimatedFeeLimit);
    const transactions = levels.map((level): PrecomposedTransaction => {
      const feeLimit = (level.label === 'custom' && formState.feeLimit) || estimatedFeeLimit;
      const transaction = calculate(
        account.availableBalance,
        output,
        { ...level, feeLimit, layer1Fee },
        tokenInfo,
        { account },
        isNetworkReserveEnabled,
      );
      return transaction.type === 'error' ? transaction : { ...transaction, estimatedFeeLimit };
    });
    return labelLevels(levels, transactions);
  },
);
