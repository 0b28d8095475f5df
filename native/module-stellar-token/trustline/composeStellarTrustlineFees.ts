import { BigNumber } from '@korvel/utils';
import type {
  AccountOf,
  FeeLevel,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';

/** To hold a token, a part of the balance has to stay. Giving the token up sets it free. */
const getLeastBalance = ({ misc }: AccountOf<'stellar'>, fee: string, isRemoval: boolean) =>
  new BigNumber(isRemoval ? 0 : misc.baseReserve).plus(fee);

const compose = (
  account: AccountOf<'stellar'>,
  { feePerUnit: fee }: FeeLevel,
  isRemoval: boolean,
): PrecomposedTransaction =>
  getLeastBalance(account, fee, isRemoval).gt(account.availableBalance)
    ? { type: 'error', error: 'AMOUNT_IS_NOT_ENOUGH' }
    : {
        type: 'final',
        fee,
        feePerByte: fee,
        totalSpent: fee,
        bytes: 0,
        inputs: [],
        outputs: [],
        outputsPermutation: [],
      };

/** What it costs to begin or to cease holding a token, at each of the network's fee levels. */
export const composeStellarTrustlineFees = (
  account: AccountOf<'stellar'>,
  levels: readonly FeeLevel[],
  isRemoval: boolean,
): PrecomposedLevels =>
  Object.fromEntries(levels.map((level) => [level.label, compose(account, level, isRemoval)]));
