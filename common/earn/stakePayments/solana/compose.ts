import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { SolanaStakeTxResult, SolanaTxMeta } from '@korvel/solana';
import { SOL_COMPUTE_UNIT_LIMIT } from '@korvel/solana/constants';
import { BigNumber } from '@korvel/utils';
import { isSupportedSolStakingNetworkSymbol } from '@velto-common/staking';
import type {
  Account,
  ComposeContext,
  FeeLevel,
  FormState,
  PrecomposedLevels,
  PrecomposedTransaction,
  StakeType,
} from '@velto-common/wallet-types';
import { getAccountIdentity, networkAmountToSmallestUnit } from '@velto-common/wallet-utils';
import {
  MIN_SOL_AMOUNT_FOR_STAKING,
  SOL_BASE_FEE,
  SOL_STAKING_OPERATION_FEE,
} from '@velto-networks/solana';
import { prepareSolanaStakeTxData } from './library';

const BALANCE_CHANGED = 'KR_STAKE_SOL_STAKED_BALANCE_CHANGED';
const PREPARATION_FAILED = 'KR_STAKE_TX_PREPARATION_FAILED';

const fail = (error: string): PrecomposedTransaction => ({
  type: 'error',
  error,
  errorMessage: { id: error },
});

type Prepared = Extract<SolanaStakeTxResult, { success: true }>;

/** Answers nothing when the node can't tell: the form goes on with the usual fee. */
async function estimateFee(account: Account, { txShim, solanaTxMeta }: Prepared) {
  const answer = await getKorvelConnect().blockchainEstimateFee({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
    request: {
      specific: {
        data: txShim.serialize(),
        ...(solanaTxMeta.rentLamports !== '0' && { newAccountProgramName: 'staking' }),
      },
    },
  });
  return answer.success ? answer.payload.levels[0] : undefined;
}

/** Tells the amount without the rent that a new stake account takes along. */
export const getSolanaStakeAmount = (
  { deviceAmountLamports, rentLamports }: SolanaTxMeta,
  stakeType: StakeType,
): string =>
  new BigNumber(deviceAmountLamports).minus(stakeType === 'stake' ? rentLamports : 0).toFixed();

type LevelContext = {
  account: Account;
  stakeType: StakeType;
  /** The amount is in lamports. */
  amount: string;
  rentLamports: string;
  estimate?: FeeLevel;
};

/** Reckons one level before it is known what exactly the transaction costs. */
function calculateStakeLevel(
  level: FeeLevel,
  { account, stakeType, amount, rentLamports, estimate }: LevelContext,
): PrecomposedTransaction {
  const { availableBalance, descriptor: address, symbol } = account;
  const balance = new BigNumber(availableBalance);
  const least = networkAmountToSmallestUnit(MIN_SOL_AMOUNT_FOR_STAKING.toFixed(), symbol);
  if (!estimate && balance.lt(new BigNumber(String(SOL_BASE_FEE)).plus(rentLamports)))
    return { type: 'error', error: 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE' };
  const isStake = stakeType === 'stake';
  if (isStake && new BigNumber(amount).lt(least)) return fail('AMOUNT_IS_TOO_LOW');

  // An estimate counts the rent of a new account in.
  const fee = new BigNumber(
    estimate?.feePerTx ?? SOL_STAKING_OPERATION_FEE.plus(rentLamports),
  ).toFixed();
  const totalSpent = new BigNumber(fee).plus(amount).toFixed();
  if (balance.lt(isStake ? totalSpent : fee))
    return fail(
      isStake && balance.lt(amount) ? 'AMOUNT_IS_NOT_ENOUGH' : 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE',
    );
  const { feePerUnit, feeLimit = String(SOL_COMPUTE_UNIT_LIMIT) } = { ...level, ...estimate };
  return {
    type: 'final',
    totalSpent,
    fee,
    feePerByte: feePerUnit,
    feeLimit,
    bytes: 0,
    inputs: [],
    outputs: [{ address, amount }],
    outputsPermutation: [0],
  };
}

function addMeta(
  level: PrecomposedTransaction,
  solanaTxMeta: SolanaTxMeta,
  stakeType: StakeType,
): PrecomposedTransaction {
  if (level.type === 'error') return level;
  const { hasSplitInstruction, feeIncludingRentLamports: fee } = solanaTxMeta;
  const known = { isDeviceReviewOnly: hasSplitInstruction, solanaTxMeta };
  if (level.type !== 'final') return { ...level, ...known } as PrecomposedTransaction;
  const amount = getSolanaStakeAmount(solanaTxMeta, stakeType);
  return {
    ...level,
    ...known,
    fee,
    totalSpent: new BigNumber(amount).plus(fee).toFixed(),
    outputs: level.outputs.map((output) => ({ ...output, amount })),
  } as PrecomposedTransaction;
}

type ComposeRequest = {
  formValues: Pick<FormState, 'outputs' | 'stakeType'>;
  composeContext: Pick<ComposeContext, 'account' | 'feeInfo'>;
  blockchainUrl: string;
  userAgent?: string;
  source?: string;
};

/** Composes a stake, or its way back, at each fee level. It answers nothing while there is nothing to compose. */
export async function composeSolanaStakingTransaction({
  formValues: { outputs, stakeType },
  composeContext: { account, feeInfo },
  ...node
}: ComposeRequest): Promise<PrecomposedLevels | undefined> {
  const { descriptor: from, symbol, networkType } = account;
  const amount = outputs[0]?.amount;
  if (!amount || amount === '0' || !stakeType || !feeInfo) return undefined;
  if (networkType !== 'solana' || !isSupportedSolStakingNetworkSymbol(symbol)) return undefined;
  const predefined = feeInfo.levels.filter(({ label }) => label !== 'custom');
  const forEach = (calculate: (level: FeeLevel) => PrecomposedTransaction): PrecomposedLevels =>
    Object.fromEntries(predefined.map((level) => [level.label, calculate(level)]));

  const request = { ...node, from, symbol, amount, stakeType };
  // The size of the fee depends on the transaction, and the final one names its fee.
  const first = await prepareSolanaStakeTxData(request);
  if (!first?.success) {
    const hasChanged = first?.errorCode === 'INSUFFICIENT_ACTIVE_STAKE';
    return forEach(() => fail(hasChanged ? BALANCE_CHANGED : PREPARATION_FAILED));
  }
  const estimate = await estimateFee(account, first);
  const { rentLamports, hasSplitInstruction } = first.solanaTxMeta;
  const context: LevelContext = {
    account,
    stakeType,
    amount: getSolanaStakeAmount(first.solanaTxMeta, stakeType),
    rentLamports,
    estimate,
  };
  const second =
    estimate && (await prepareSolanaStakeTxData({ ...request, estimatedFee: estimate }));
  return forEach((predefinedLevel) => {
    const level = calculateStakeLevel(predefinedLevel, context);
    if (second?.success) return addMeta(level, second.solanaTxMeta, stakeType);
    return level.type === 'error' ? level : { ...level, isDeviceReviewOnly: hasSplitInstruction };
  });
}

export const hasStakedBalanceChangedError = (levels: PrecomposedLevels | undefined): boolean =>
  Object.values(levels ?? {}).some(
    (level) => level.type === 'error' && level.error === BALANCE_CHANGED,
  );
