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
import { failLevel } from '../levels';
import { calculate } from './calculate';
import { readLayer1Fee } from './layer1Fee';
import { withoutPendingPayments } from './spendable';

/** Of a payment between two people. Every network knows it, and it never takes more. */
const PAYMENT_GAS = '21000';
const ETHER_DECIMALS = 18;

/** A contract may need more gas by the time its block comes; too little and the fee is lost. */
const addMargin = (estimate: string): string =>
  estimate === PAYMENT_GAS
    ? estimate
    : new BigNumber(estimate)
        .times(ETH_ESTIMATED_GAS_LIMIT_MULTIPLIER)
        .integerValue(BigNumber.ROUND_CEIL)
        .toFixed();

/**
 * What of a balance an estimate moves when all is sent: of a token everything, of coins a part, as nothing would be
 * left for the fee. With nothing at all a contract does less, and the gas for that would not do.
 */
const getAllInEstimate = (
  { formattedBalance }: Account,
  token: AccountToken | undefined,
): string =>
  token
    ? token.balance || '0'
    : new BigNumber(formattedBalance).div(2).decimalPlaces(ETHER_DECIMALS).toFixed();

type GasLimit = {
  gas: string;
  /** The recipient or the token turns the payment down: sent, it would only cost its fee. */
  isRefused: boolean;
};

/** While there is no recipient, the account itself stands in for one. */
async function estimateGasLimit(
  account: Account,
  { outputs: [output], transactionData, setMaxOutputId }: FormState,
  token: AccountToken | undefined,
): Promise<GasLimit> {
  const { symbol, descriptor: from } = account;
  const recipient = output?.resolvedAddress || output?.address;
  const amount =
    setMaxOutputId === undefined ? output?.amount || '0' : getAllInEstimate(account, token);
  const call = getEthereumEstimateFeeParams(recipient || from, amount, token, transactionData);
  const connect = getKorvelConnect();
  const server = { coin: asCoinSymbol(symbol), identity: tryGetAccountIdentity(account) };
  const answer = await connect.blockchainEstimateFee({
    ...server,
    request: { blocks: [2], specific: { from, ...call } },
  });
  const estimate = answer.success ? answer.payload.levels[0]?.feeLimit : undefined;
  if (estimate && new BigNumber(estimate).gt(0))
    return { gas: addMargin(estimate), isRefused: false };
  if (transactionData) return { gas: ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT, isRefused: false };
  // Servers give no estimate for what fails, and none either while their node is silent.
  const trial =
    recipient &&
    (await connect.blockchainEvmRpcCall({ ...server, from, to: call.to, data: call.data || '0x' }));
  return {
    gas: token ? ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT : ETH_TRANSFER_BACKUP_GAS_LIMIT,
    isRefused: !!trial && !trial.success && /revert/i.test(trial.error.message),
  };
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

    const { gas: estimatedFeeLimit, isRefused } = formState.ethereumFixedGasLimit
      ? { gas: formState.ethereumFixedGasLimit, isRefused: false }
      : await estimateGasLimit(account, formState, tokenInfo);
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
      if (transaction.type === 'error') return transaction;
      // What is replaced may have moved the tokens already, for all that a server knows.
      if (isRefused && !formState.rbfParams)
        return failLevel(tokenInfo ? 'TOKEN-REFUSED' : 'RECIPIENT_WANTS_NONE');
      return { ...transaction, estimatedFeeLimit };
    });
    return labelLevels(levels, transactions);
  },
);
