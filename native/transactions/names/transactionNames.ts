import type { AccountTransaction } from '@velto-common/wallet-types';
import type { TranslationKey } from '@velto-native/intl';
import { getStellarOperationLabel, type StellarOperationLabel } from './stellarOperations';

type NamedTransaction = Pick<AccountTransaction, 'cardanoSpecific' | 'stellarSpecific'> & {
  /** Backends may know more types than the app does. */
  type: string;
};

const selfNames: Partial<Record<string, TranslationKey>> = {
  withdrawal: 'transactions.name.withdrawal',
  stake_delegation: 'transactions.name.stakeDelegation',
  stake_registration: 'transactions.name.stakeRegistration',
  stake_deregistration: 'transactions.name.stakeDeregistration',
};

export function getTransactionName(
  { type, cardanoSpecific }: NamedTransaction,
  isPending: boolean,
): TranslationKey {
  switch (type) {
    case 'sent':
      return isPending ? 'transactions.name.sending' : 'transactions.name.sent';
    case 'recv':
      return isPending ? 'transactions.name.receiving' : 'transactions.name.received';
    case 'failed':
    case 'joint':
    case 'contract':
      return `transactions.name.${type}`;
    case 'self':
      return selfNames[cardanoSpecific?.subtype ?? ''] ?? 'transactions.name.self';
    default:
      return isPending ? 'transactions.name.pending' : 'transactions.name.unknown';
  }
}

const stellarNames: Record<StellarOperationLabel, TranslationKey> = {
  accountMerge: 'transactions.name.stellarAccountMerge',
  claimableBalanceClaimed: 'transactions.name.stellarClaimableBalanceClaimed',
  claimableBalanceCreated: 'transactions.name.stellarClaimableBalanceCreated',
  claimableBalanceOffered: 'transactions.name.stellarClaimableBalanceOffered',
  dataEntry: 'transactions.name.stellarDataEntry',
  footprint: 'transactions.name.stellarFootprint',
  liquidityPool: 'transactions.name.stellarLiquidityPool',
  offer: 'transactions.name.stellarOffer',
  sequenceBumped: 'transactions.name.stellarSequenceBumped',
  setOptions: 'transactions.name.stellarSetOptions',
  sponsorship: 'transactions.name.stellarSponsorship',
  trustlineFlags: 'transactions.name.stellarTrustlineFlags',
  trustlineUpdated: 'transactions.name.stellarTrustlineUpdated',
};

/** Nothing for a plain payment. */
export function getStellarTransactionName({
  stellarSpecific,
}: NamedTransaction): TranslationKey | undefined {
  const label = stellarSpecific && getStellarOperationLabel(stellarSpecific);
  return label && stellarNames[label];
}
