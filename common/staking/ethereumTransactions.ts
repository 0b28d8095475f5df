// Staking, unstaking and claiming ether: from an amount to what the device signs.
import { namesRevert } from '@korvel/blockchain-link/utils';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber, throwError } from '@korvel/utils';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { StakeType } from '@velto-common/wallet-types';
import {
  fromEther,
  fromGwei,
  fromIntegerString,
  fromWei,
  getEthereumEstimateFeeParams,
  sanitizeHex,
} from '@velto-common/wallet-utils';
import { decodeResult, EVM_ABI } from '@velto-networks/ethereum';
import {
  MIN_ETH_AMOUNT_FOR_STAKING,
  STAKE_GAS_LIMIT_RESERVE,
  UNSTAKE_INTERCHANGES,
} from './constants';
import {
  buildClaimWithdrawRequestData,
  buildStakeData,
  buildUnstakeData,
  WALLET_SDK_SOURCE,
} from './ethereumCalldata';
import {
  fetchPosition,
  getEthereumStakingLiveStateErrorMessage,
  type LiveState,
  type PoolAccount,
  PoolUnansweredError,
  validateEthereumClaimLiveState,
  validateEthereumUnstakeLiveState,
} from './ethereumLiveState';
import { getEthNetworkAddresses, isSupportedEthStakingNetworkSymbol } from './ethereumPool';

const MAX_INTERCHANGES = 65_535;

/**
 * What the builders below have in common, before nonce and fees are added. The numbers are decimal
 * text; transformTx turns them into hex.
 */
export type StakingCall = {
  from: string;
  to: string;
  /** Wei. */
  value: string;
  gasLimit: string;
  data: string;
};

type FeeLimit = { feeLimit?: string };

/** What an estimate may have to grow by until the transaction is mined. */
export function getAdjustedGasLimitConsumption(estimate: {
  levels: readonly { feeLimit?: string }[];
}): string {
  // A missing estimate becomes NaN, which isn't above 0 either, and so ends in the same error as
  // zero.
  const gas = new BigNumber(estimate.levels[0]?.feeLimit ?? '');
  // A pool that would refuse the call has no estimate: signed all the same, it would cost its fee.
  if (!gas.gt(0)) throw new Error('Failed to estimate the gas limit');
  // An estimate of 100000 gives "320000". Fractions are rounded up, as gas limits are whole
  // numbers.
  return gas.plus(STAKE_GAS_LIMIT_RESERVE).toFixed(0, BigNumber.ROUND_CEIL);
}

/**
 * The amount is in ether, not in wei, and "0" for calls that send none. The result already
 * includes the reserve.
 */
async function estimate(
  { from, symbol, identity, callId }: PoolAccount,
  to: string,
  amount: string,
  data: string,
): Promise<string> {
  const answer = await getKorvelConnect().blockchainEstimateFee({
    coin: asCoinSymbol(symbol),
    identity,
    callId,
    request: {
      blocks: [2],
      specific: { from, ...getEthereumEstimateFeeParams(to, amount, undefined, data) },
    },
  });
  if (!answer.success) {
    const { message } = answer.error;
    // A revert is the pool's own answer: the call would fail. Any other failure says nothing about
    // the pool, and the class of the error keeps the two apart.
    throw namesRevert(message) ? new Error(message) : new PoolUnansweredError(message);
  }
  return getAdjustedGasLimitConsumption(answer.payload);
}

/**
 * Throws for a network without a pool, so no call is built with an empty address.
 */
const getContracts = ({ symbol }: PoolAccount) =>
  getEthNetworkAddresses(symbol) ?? throwError(`Unsupported staking network symbol: ${symbol}`);

/**
 * The await matters: without it a rejected promise would leave before the catch. The new error is
 * a plain one and its text begins with "Error: ", so whoever needs to know a PoolUnansweredError
 * has to look at its cause.
 */
async function wrapFailures<T>(work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (cause) {
    throw new Error(String(cause), { cause });
  }
}

/**
 * Asks for the position anew and throws unless the judge accepts it. It runs first in unstake and
 * claim, so a refused request costs no estimate.
 */
async function requirePosition(account: PoolAccount, judge: (position: Position) => LiveState) {
  const answer = await fetchPosition(account);
  if (!answer.success) throw new PoolUnansweredError(answer.message);
  const state = judge(answer.position);
  if (!state.isValid) throw new Error(getEthereumStakingLiveStateErrorMessage(state.reason));
}
type Position = Parameters<typeof validateEthereumClaimLiveState>[0];

export async function stake({
  amount,
  feeLimit,
  ...account
}: PoolAccount & FeeLimit & { amount: string }): Promise<StakingCall> {
  // Written as "not at least" so that NaN is refused too: 0.01 passes, 0.009 doesn't. It stands
  // outside wrapFailures, and its message stays without the added "Error: ".
  if (!new BigNumber(amount).gte(MIN_ETH_AMOUNT_FOR_STAKING))
    throw new Error(
      `Min amount ${MIN_ETH_AMOUNT_FOR_STAKING.toFixed()} ${getNetworkDisplaySymbol(account.symbol)}`,
    );
  return wrapFailures(async () => {
    const to = getContracts(account).addressContractPool;
    const data = buildStakeData();
    // Asked for even when the caller gives a limit: a call that the pool would refuse fails here,
    // before anyone signs it.
    const estimated = await estimate(account, to, amount, data);
    const value = fromEther(amount).toWei();
    // A given limit is used as it is, without the reserve.
    return { from: account.from, to, value, gasLimit: feeLimit ?? estimated, data };
  });
}

/**
 * The amount travels inside the data, so the transaction itself sends no ether. Position and
 * amount are compared in ether, and only then is the amount turned into wei for the call.
 */
export const unstake = ({
  amount,
  interchanges,
  feeLimit,
  ...account
}: PoolAccount & FeeLimit & { amount: string; interchanges: number }): Promise<StakingCall> =>
  wrapFailures(async () => {
    await requirePosition(account, (position) =>
      validateEthereumUnstakeLiveState(position, amount),
    );
    const wei = fromEther(amount).toWei();
    const to = getContracts(account).addressContractPool;
    // A larger number is cut down to the limit, not refused.
    const data = buildUnstakeData(wei, Math.min(interchanges, MAX_INTERCHANGES));
    const estimated = await estimate(account, to, '0', data);
    return { from: account.from, value: '0', to, gasLimit: feeLimit ?? estimated, data };
  });

/**
 * Takes no amount, since a request is claimed as a whole. Unlike the other two, the call goes to
 * the accounting contract.
 */
export const claimWithdrawRequest = ({
  feeLimit,
  ...account
}: PoolAccount & FeeLimit): Promise<StakingCall> =>
  wrapFailures(async () => {
    await requirePosition(account, validateEthereumClaimLiveState);
    const to = getContracts(account).addressContractAccounting;
    const data = buildClaimWithdrawRequestData();
    const estimated = await estimate(account, to, '0', data);
    return { from: account.from, to, value: '0', gasLimit: feeLimit ?? estimated, data };
  });

/** In gwei: either the first, or the others. */
type GasFees = { gasPrice?: string; maxFeePerGas?: string; maxPriorityFeePerGas?: string };

const toWeiHex = (gwei: string) => fromGwei(gwei).toWei('hex');

/**
 * If maxFeePerGas is there, it wins, and a gasPrice given along with it is dropped; a missing
 * priority fee becomes 0. The unused fields are set to undefined, so the result has the same keys
 * either way.
 */
function transformFees({ gasPrice, maxFeePerGas, maxPriorityFeePerGas }: GasFees) {
  if (maxFeePerGas)
    return {
      gasPrice: undefined,
      maxFeePerGas: toWeiHex(maxFeePerGas),
      maxPriorityFeePerGas: toWeiHex(maxPriorityFeePerGas || '0'),
    };
  // A priority fee alone isn't enough, and ends here as well.
  if (!gasPrice) throw new Error('No gas price or maxFeePerGas and maxPriorityFeePerGas provided');
  return {
    gasPrice: toWeiHex(gasPrice),
    maxFeePerGas: undefined,
    maxPriorityFeePerGas: undefined,
  };
}

/** The transaction as the device signs it. */
export const transformTx = (
  { to, value, gasLimit, data }: StakingCall,
  nonce: string,
  chainId: number,
  gasPrice?: string,
  maxFeePerGas?: string,
  maxPriorityFeePerGas?: string,
) => ({
  to,
  value: fromWei(value).toWei('hex'),
  chainId,
  nonce: fromIntegerString(nonce).toHex(),
  gasLimit: fromIntegerString(gasLimit).toHex(),
  data: sanitizeHex(data),
  ...transformFees({ gasPrice, maxFeePerGas, maxPriorityFeePerGas }),
});
type PreparedStakingTx = ReturnType<typeof transformTx>;

type Signing = PoolAccount & FeeLimit & GasFees & { nonce: string; chainId: number };
type PreparedResult =
  { success: true; tx: PreparedStakingTx } | { success: false; errorMessage: string };

/**
 * Turns whatever goes wrong into a result, so callers check success and need no catch. Fees are
 * looked at only after the call is built: a missing price shows up after the requests to the
 * server.
 */
async function prepare(
  { nonce, chainId, gasPrice, maxFeePerGas, maxPriorityFeePerGas }: Signing,
  build: () => Promise<StakingCall>,
): Promise<PreparedResult> {
  const fees = [gasPrice, maxFeePerGas, maxPriorityFeePerGas] as const;
  try {
    // Awaited inside the try, so that a rejected build is caught here too.
    return { success: true, tx: transformTx(await build(), nonce, chainId, ...fees) };
  } catch (error) {
    console.error(error);
    return { success: false, errorMessage: (error as Error).message };
  }
}

/**
 * Picks what the builders take; nonce, chain and prices stay behind for prepare.
 */
const getAccount = ({ from, symbol, identity, feeLimit }: PoolAccount & FeeLimit) => ({
  from,
  symbol,
  identity,
  feeLimit,
});

export const prepareStakeEthTx = ({ amount, ...signing }: Signing & { amount: string }) =>
  prepare(signing, () => stake({ ...getAccount(signing), amount }));

export const prepareUnstakeEthTx = ({
  amount,
  interchanges = UNSTAKE_INTERCHANGES,
  ...signing
}: Signing & { amount: string; interchanges?: number }) =>
  prepare(signing, () => unstake({ ...getAccount(signing), amount, interchanges }));

export const prepareClaimEthTx = (signing: Signing) =>
  prepare(signing, () => claimWithdrawRequest(getAccount(signing)));

/**
 * The form gets this same error whatever the cause, which goes to the console only.
 */
const ESTIMATE_FAILED = {
  normal: {
    type: 'error',
    error: 'INCORRECT-FEE-RATE',
    errorMessage: { id: 'KR_GENERIC_ERROR_TITLE' },
  },
} as const;

/** For the fee form. */
export async function getStakeTxGasLimit({
  stakeType,
  amount,
  ...account
}: PoolAccount & { stakeType: StakeType; amount: string }): Promise<
  { success: true; gasLimit: string } | { success: false; error: typeof ESTIMATE_FAILED }
> {
  // Functions, not promises: only the chosen one may run, as each asks the server.
  const builders: Record<StakeType, () => Promise<StakingCall>> = {
    stake: () => stake({ ...account, amount }),
    unstake: () => unstake({ ...account, amount, interchanges: UNSTAKE_INTERCHANGES }),
    claim: () => claimWithdrawRequest(account),
  };
  try {
    // The fallback is for a type that the compiler doesn't know of at run time; its error is
    // caught below like the others.
    const call = await (builders[stakeType] ?? (() => throwError('No tx data')))();
    // No limit of the caller's is passed in, so this is the estimate with its reserve.
    return { success: true, gasLimit: call.gasLimit };
  } catch (error) {
    console.error(error);
    return { success: false, error: ESTIMATE_FAILED };
  }
}

/** How much ether the pool would pay out at once; nothing where the question makes no sense. */
export async function simulateUnstake({
  amount,
  from,
  symbol,
  identity,
  source = WALLET_SDK_SOURCE,
}: Partial<PoolAccount> & { amount?: string; source?: string }): Promise<string | null> {
  // Accepts a missing symbol, so it may run before the check below.
  const contracts = getEthNetworkAddresses(symbol);
  if (!amount || !from || !symbol || !contracts || !isSupportedEthStakingNetworkSymbol(symbol))
    return null;
  // Runs the call on a node without sending a transaction, so nothing is signed or spent. The data
  // is the same as for a real unstake with the default number of interchanges.
  const answer = await getKorvelConnect().blockchainEvmRpcCall({
    coin: asCoinSymbol(symbol),
    identity,
    from,
    to: contracts.addressContractPool,
    data: buildUnstakeData(fromEther(amount).toWei(), UNSTAKE_INTERCHANGES, source),
  });
  // A failed request throws, while null is kept for questions that were never asked.
  if (!answer.success) throw new Error(answer.error.message);
  // The function's first return value is the amount in wei: 2500000000000000000 comes out as
  // "2.5".
  const [wei] = decodeResult(EVM_ABI.everstake.unstake, answer.payload.data);
  return fromWei(String(wei)).toEther();
}
