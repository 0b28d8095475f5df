import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import type { AccountOf } from '@velto-common/wallet-types';

/** The number that the ledger takes next from an account: as a server has just told it, or as the app last heard it. */
export const getNextNumber = (
  account: AccountOf<'ripple' | 'stellar'>,
  told: LinkAccountInfo['misc'] = {},
): string =>
  account.networkType === 'ripple'
    ? String(told.sequence ?? account.misc.sequence)
    : String(BigInt(told.stellarSequence ?? account.misc.stellarSequence) + 1n);
