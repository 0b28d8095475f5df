import type { AccountTransaction } from '@velto-common/wallet-types';

const labels = {
  accountMerge: 'accountMerge',
  allowTrust: 'trustlineFlags',
  trustLineFlags: 'trustlineFlags',
  bumpSequence: 'sequenceBumped',
  changeTrust: 'trustlineUpdated',
  claimClaimableBalance: 'claimableBalanceClaimed',
  createClaimableBalance: 'claimableBalanceCreated',
  footprint: 'footprint',
  liquidityPool: 'liquidityPool',
  manageData: 'dataEntry',
  offer: 'offer',
  setOptions: 'setOptions',
  sponsorship: 'sponsorship',
} as const;

export type StellarOperationLabel =
  (typeof labels)[keyof typeof labels] | 'claimableBalanceOffered';

const isLabelled = (type: string | undefined): type is keyof typeof labels =>
  type !== undefined && Object.hasOwn(labels, type);

/** What a Stellar transaction did, when it was no payment. A token that was switched on says so itself. */
export function getStellarOperationLabel({
  operationType,
  changeTrust,
  claimableBalanceOffer,
}: NonNullable<AccountTransaction['stellarSpecific']>): StellarOperationLabel | undefined {
  if (!isLabelled(operationType) || (operationType === 'changeTrust' && changeTrust))
    return undefined;
  if (operationType === 'createClaimableBalance' && claimableBalanceOffer?.isClaimant)
    return 'claimableBalanceOffered';
  return labels[operationType];
}
