import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber } from '@korvel/utils';
import { ETHEREUM_ADJUST_GAS_LIMIT } from '@velto-common/fees';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import { getNetwork } from '@velto-common/wallet-config';
import { ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT } from '@velto-common/wallet-constants';
import type {
  Account,
  AccountToken,
  ConvertedFeeInfo,
  FeeLevel,
  FeeLevelLabel,
  PrecomposedLevels,
  PrecomposedTransactionError,
  PrecomposedTransactionFinal,
  SendFormError,
} from '@velto-common/wallet-types';
import {
  calculateTotalGasCost,
  findToken,
  fromGwei,
  fromWei,
  isPending,
  isSignedByAccount,
  tryGetAccountIdentity,
} from '@velto-common/wallet-utils';
import { ALLOWANCE_MODULE_PREFIX } from './constants';

const NO_MONEY_FOR_FEE = 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE_WITH_ETH_AMOUNT';

type CustomFee = Pick<FeeLevel, 'feePerUnit' | 'maxFeePerGas' | 'maxPriorityFeePerGas'> & {
  feeLimit: string;
};

type Arguments = {
  feeInfo: Pick<ConvertedFeeInfo, 'levels'>;
  account: Account;
  /** The token's. */
  contract: string;
  selectedFee?: FeeLevelLabel;
  customFee?: CustomFee;
  /** The call that sets the new allowance. */
  data: string;
};

/** An approval moves no coins: only its fee has to be there. */
export function buildAllowanceTransaction(
  /** Wei. */
  availableBalance: string,
  contract: string,
  { feePerUnit, feeLimit = '0', maxFeePerGas, maxPriorityFeePerGas }: FeeLevel,
  networkDisplaySymbol: string,
  token: AccountToken,
  estimatedFeeLimit: string,
): PrecomposedTransactionFinal | PrecomposedTransactionError {
  const fee = calculateTotalGasCost(fromGwei(maxFeePerGas || feePerUnit).toWei(), feeLimit);
  if (new BigNumber(fee).gt(availableBalance)) {
    const values = { feeAmount: fromWei(fee).toEther(), networkDisplaySymbol };
    const errorMessage = { id: NO_MONEY_FOR_FEE, values };
    return { type: 'error', error: NO_MONEY_FOR_FEE, errorMessage };
  }
  return {
    type: 'final',
    totalSpent: '0',
    fee,
    feePerByte: feePerUnit,
    feeLimit,
    maxFeePerGas,
    maxPriorityFeePerGas,
    estimatedFeeLimit,
    token,
    bytes: 0,
    inputs: [],
    outputsPermutation: [0],
    outputs: [{ address: contract, amount: '0', script_type: 'PAYTOADDRESS' }],
  } as PrecomposedTransactionFinal;
}

/** To fill an empty place of a contract's storage takes so much more gas than to change what is there. */
const FILLING_GAS = 17_100;

/** A swap that waits for its block may spend the last allowance first, which no server takes into account. */
const selectMayBeSpent = (state: RootState, { key }: Account): boolean =>
  selectAccountTransactions(state, key).some((one) => isPending(one) && isSignedByAccount(one));

async function estimateGasLimit(
  { account, contract, data }: Arguments,
  mayBeSpent: boolean,
): Promise<string> {
  const { symbol, descriptor: from } = account;
  const answer = await getKorvelConnect().blockchainEstimateFee({
    coin: asCoinSymbol(symbol),
    identity: tryGetAccountIdentity(account),
    request: { blocks: [2], specific: { from, to: contract, value: '0x0', data } },
  });
  const estimate = answer.success ? answer.payload.levels[0]?.feeLimit : undefined;
  return new BigNumber(estimate || ETH_CONTRACT_CALL_BACKUP_GAS_LIMIT)
    .times(ETHEREUM_ADJUST_GAS_LIMIT)
    .plus(mayBeSpent ? FILLING_GAS : 0)
    .integerValue(BigNumber.ROUND_CEIL)
    .toFixed();
}

/** An approval as it would be at every fee level, for the review of the send flow. */
export const composeAllowanceTransactionThunk = createThunk<
  PrecomposedLevels,
  Arguments,
  { rejectValue: SendFormError }
>(
  `${ALLOWANCE_MODULE_PREFIX}/composeAllowanceTransactionThunk`,
  async (args, { getState, rejectWithValue }) => {
    const { account, contract, feeInfo, selectedFee, customFee } = args;
    const token = findToken(account.tokens, contract);
    if (!token)
      return rejectWithValue({
        error: 'fee-levels-compose-failed',
        message: 'Token not found in account tokens.',
      });
    const gasLimit = await estimateGasLimit(args, selectMayBeSpent(getState(), account));
    const levels: FeeLevel[] = feeInfo.levels
      .filter(({ label }) => label !== 'custom')
      .map((level) => ({ ...level, feeLimit: gasLimit }));
    // The limit is the user's own there.
    if (selectedFee === 'custom' && customFee)
      levels.push({ ...customFee, label: 'custom', blocks: -1 });
    const { displaySymbol } = getNetwork(account.symbol);
    return Object.fromEntries(
      levels.map((level) => [
        level.label,
        buildAllowanceTransaction(
          account.availableBalance,
          contract,
          level,
          displaySymbol,
          token,
          gasLimit,
        ),
      ]),
    );
  },
);
