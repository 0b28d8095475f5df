import type { SolanaStakeTxResult } from '@korvel/solana';
import { selectAccountByKey } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import { isSupportedSolStakingNetworkSymbol } from '@velto-common/staking';
import type {
  Account,
  AccountKey,
  FinalTransaction,
  FormState,
  StakeType,
} from '@velto-common/wallet-types';
import { formatNetworkAmount, isPositiveBalance } from '@velto-common/wallet-utils';
import { getSolanaBlockchainUrl, prepareSolanaStakeTxData } from './library';

type Failure = { success: false; error: 'sign-transaction-failed'; message: string };
const fail = (message: string): Failure => ({
  success: false,
  error: 'sign-transaction-failed',
  message,
});

export async function resolveSolanaStakingContext(
  state: RootState,
  accountKey: AccountKey,
): Promise<{ success: true; account: Account; blockchainUrl: string } | Failure> {
  const account = selectAccountByKey(state, accountKey);
  if (account?.networkType !== 'solana') return fail('Solana account not found.');
  const { symbol } = account;
  if (!isSupportedSolStakingNetworkSymbol(symbol))
    return fail(`Staking is not supported for Solana network: ${symbol}`);
  const blockchainUrl = await getSolanaBlockchainUrl(account);
  return blockchainUrl
    ? { success: true, account, blockchainUrl }
    : fail(`Blockchain backend URL not found for ${symbol}.`);
}

type SignRequest = {
  accountKey: AccountKey;
  stakeType: StakeType;
  precomposedTransaction: FinalTransaction;
  /** The form is the reviewed one: the fee and the transaction of now go into it. */
  form: FormState;
  source?: string;
};

type SignContext = {
  account: Account;
  txData: Extract<SolanaStakeTxResult, { success: true }>;
  formState: FormState;
};

type Unprepared = {
  ok: false;
  message: string;
  /** The node was there: the stake is another one by now. */
  hasChanged?: boolean;
};

/** Builds the transaction anew: the one that told the fee may be too old to be taken. */
export async function prepareSolanaStakingSignContext(
  state: RootState,
  { accountKey, stakeType, precomposedTransaction, form, source }: SignRequest,
): Promise<{ ok: true; context: SignContext } | Unprepared> {
  const resolved = await resolveSolanaStakingContext(state, accountKey);
  if (!resolved.success) return { ok: false, message: resolved.message };
  const { account, blockchainUrl } = resolved;
  const { fee, feeLimit = '', feePerByte = '', outputs } = precomposedTransaction;
  const lamports = String(outputs[0]?.amount ?? '0');
  if (stakeType !== 'claim' && !isPositiveBalance(lamports))
    return { ok: false, message: `Compose result for ${stakeType} is missing the amount.` };
  const txData = await prepareSolanaStakeTxData({
    from: account.descriptor,
    symbol: account.symbol,
    amount: stakeType === 'claim' ? '0' : formatNetworkAmount(lamports, account.symbol),
    stakeType,
    blockchainUrl,
    source,
    estimatedFee: { feePerTx: fee, feeLimit: feeLimit || undefined, feePerUnit: feePerByte },
  });
  if (!txData?.success)
    return {
      ok: false,
      message: txData?.errorMessage ?? 'There is nothing to sign.',
      hasChanged: txData?.isUnanswered !== true,
    };
  const formState = { ...form, feePerUnit: feePerByte, feeLimit };
  return { ok: true, context: { account, txData, formState } };
}
