import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import type {
  Account,
  AccountOf,
  AccountToken,
  ComposeOutput,
  FormState,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  convertAmountSubunitsToUnits,
  formatNetworkAmount,
  getAccountIdentity,
  getMovedAmount,
} from '@velto-common/wallet-utils';
import {
  type ComposeArguments,
  failedToCompose,
  getCommandType,
  type SendFailure,
} from '../commands';
import { getExternalComposeOutput } from '../composeOutputs';
import { labelLevels } from '../feeLevels';
import { calculateFlatFee } from '../flatFee';
import { failLevel, getMaxOfCoin, isSendingMax } from '../levels';
import { readRecipient } from '../recipientInfo';
import { getTokenTransferInfo, type TokenTransferInfo } from './transferInfo';

/**
 * Lamports that a wallet has to hold for the network to keep it, where no node has told. It changes by vote, and
 * has been higher and lower.
 */
const RENT_OF_WALLET = 890_880;

/** The network takes no payment that leaves its sender with something, but less than that. */
function isStranding(
  transaction: PrecomposedTransaction,
  availableBalance: string,
  rent: string,
): boolean {
  if (transaction.type === 'error' || transaction.token) return false;
  const rest = new BigNumber(availableBalance).minus(transaction.totalSpent);
  return rest.gt(0) && rest.lt(rent);
}

const REFUSALS: Record<string, string | undefined> = {
  frozen: 'TOKEN-FROZEN',
  'memo-needed': 'TOKEN-NEEDS-MEMO',
  bound: 'TOKEN-BOUND',
};

export function assertIsSolanaAccount(account: Account): asserts account is AccountOf<'solana'> {
  if (account.networkType !== 'solana')
    throw new Error(`Invalid network type. ${account.networkType}`);
}

/** What the estimate is made for: the wanted amount as far as it is there, so that it doesn't stop early. */
function getEstimatedAmount(
  output: ComposeOutput,
  transfer: TokenTransferInfo | undefined,
  token: AccountToken | undefined,
) {
  if (!transfer || !token) return '0';
  const { accounts, decimals } = transfer;
  const balance = accounts.reduce((sum, one) => sum.plus(one.balance), new BigNumber(0));
  const amount = ('amount' in output && output.amount) || '1';
  const wanted = isSendingMax(output) ? balance : getMovedAmount(amount, token);
  return convertAmountSubunitsToUnits(BigNumber.min(wanted, balance).toFixed(), decimals);
}

/** While there is no recipient, the account itself stands in for one. */
async function estimate(
  { descriptor, symbol, ...account }: AccountOf<'solana'>,
  { transactionData, destinationTag }: FormState,
  output: ComposeOutput,
  tokenTransfer: TokenTransferInfo | undefined,
  token: AccountToken | undefined,
) {
  const connect = getKorvelConnect();
  const server = {
    coin: asCoinSymbol(symbol),
    identity: getAccountIdentity({ descriptor, symbol, ...account } as Account),
  };
  const info = await connect.blockchainGetInfo(server);
  if (!info.success) return info;
  const recipient = 'address' in output ? output.address : undefined;
  const composed = await connect.solanaComposeTransaction({
    fromAddress: descriptor,
    toAddress: recipient ?? descriptor,
    amount: getEstimatedAmount(output, tokenTransfer, token),
    tokenTransfer,
    blockHash: info.payload.blockHash,
    lastValidBlockHeight: info.payload.blockHeight,
    memo: destinationTag || undefined,
    serializedTx: transactionData || undefined,
  });
  if (!composed.success) return composed;
  const { tokenAccount } = composed.payload.additionalInfo?.tokenAccountInfo ?? {};
  const isOpening =
    recipient &&
    tokenTransfer &&
    tokenAccount &&
    !tokenTransfer.recipientTokenAccounts.some(({ publicKey }) => publicKey === tokenAccount);
  const answer = await connect.blockchainEstimateFee({
    ...server,
    request: {
      specific: {
        data: composed.payload.serializedTx,
        newAccountProgramName: isOpening ? tokenTransfer.program : undefined,
      },
    },
  });
  return { ...answer, isTokenAccountOpened: Boolean(isOpening) };
}

export const composeSolanaTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments & { isNetworkReserveEnabled: boolean },
  SendFailure
>(
  getCommandType('composeSolanaTransactionFeeLevelsThunk'),
  async ({ formState, composeContext, isNetworkReserveEnabled }, { rejectWithValue }) => {
    const { account, network, feeInfo } = composeContext;
    assertIsSolanaAccount(account);
    const composed = getExternalComposeOutput(formState, account, network);
    if (!composed) return {};
    const { output, tokenInfo: token } = composed;
    const address = 'address' in output ? output.address : undefined;

    const [transfer, recipient] = await Promise.all([
      getTokenTransferInfo(account, token, address, Boolean(formState.transactionData)),
      address && !token && !formState.transactionData ? readRecipient(address, account) : undefined,
    ]);
    if (!transfer.success) return rejectWithValue(failedToCompose(transfer));
    if (recipient && !recipient.success) return rejectWithValue(failedToCompose(recipient));
    const estimated = await estimate(account, formState, output, transfer.payload, token);
    if (!estimated.success) return rejectWithValue(failedToCompose(estimated));

    const [level = {} as Partial<(typeof estimated.payload.levels)[number]>] =
      estimated.payload.levels;
    const { feePerTx: fee = '0', feePerUnit = '0', feeLimit, tokenRefusal, keptByToken } = level;
    const { availableBalance } = account;
    const rent = String(recipient?.payload.misc?.rent ?? account.misc.rent ?? RENT_OF_WALLET);
    const isNew = recipient && !recipient.payload.misc?.owner;
    const payment = calculateFlatFee({
      availableBalance,
      output,
      fee,
      feePerByte: feePerUnit,
      feeLimit,
      reserve: isNew ? rent : undefined,
      token,
      maxOfCoin: getMaxOfCoin(account, availableBalance, fee, isNetworkReserveEnabled),
    });
    const judge = (): PrecomposedTransaction => {
      if (tokenRefusal) return failLevel(REFUSALS[tokenRefusal] ?? 'TOKEN-REFUSED');
      if (isStranding(payment, availableBalance, rent)) return failLevel('REMAINDER_BELOW_RENT');
      if (payment.type === 'error')
        return payment.error === 'AMOUNT_IS_LESS_THAN_RESERVE'
          ? failLevel(payment.error, { amount: formatNetworkAmount(rent, account.symbol) })
          : payment;
      return {
        ...payment,
        ...(keptByToken && { keptByToken }),
        ...(estimated.isTokenAccountOpened && { isTokenAccountOpened: true }),
      };
    };
    const transaction = judge();
    // Only the network itself names a price here.
    const levels = feeInfo.levels.filter(({ label }) => label !== 'custom');
    return labelLevels(
      levels,
      levels.map(() => transaction),
    );
  },
);
