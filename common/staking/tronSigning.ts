// Contracts of Tron's own staking, signed one at a time. Each flow composes first to know the fee.
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { type TronContract, tronAddressToHex, tronTxIdFromRawData } from '@korvel/tron';
import { createThunk } from '@velto-common/redux-utils';
import type {
  Account,
  FormState,
  KorvelDevice,
  PrecomposedLevels,
} from '@velto-common/wallet-types';
import { computeBandwidthFeeLevel, getAccountIdentity } from '@velto-common/wallet-utils';

export const TRON_STAKE_MODULE = '@common/wallet-core/tron-stake';

/** A transaction's size doesn't depend on the block that it names, so any will do to learn the fee. */
export const TRON_DUMMY_BLOCK_HASH = '0'.repeat(64);
export const TRON_DUMMY_BLOCK_HEIGHT = 0;

export const buildWithdrawBalanceContract = ({ ownerHex }: { ownerHex: string }) => ({
  type: 'WithdrawBalanceContract' as const,
  parameter: { value: { owner_address: ownerHex } },
});

export function buildClaimContract({ descriptor }: Account) {
  const ownerHex = tronAddressToHex(descriptor);
  return ownerHex ? buildWithdrawBalanceContract({ ownerHex }) : null;
}

/** What the review screen needs of a form; staking on Tron has no outputs. */
const buildTronReviewForm = (tronStaking: NonNullable<FormState['tronStaking']>): FormState => ({
  outputs: [],
  feePerUnit: '0',
  feeLimit: '',
  options: ['broadcast'],
  tronStaking,
  bitcoinLocktimeBlockHeight: '',
  bitcoinLocktimeDatetime: '',
  ethereumNonce: '',
  transactionData: '',
  destinationTag: '',
  isCoinControlEnabled: false,
  hasCoinControlBeenOpened: false,
  selectedUtxos: [],
});

export const buildClaimReviewForm = (): FormState => buildTronReviewForm({ kind: 'claim' });

export type TronComposeFailure = { kind: 'compose-failed'; message: string };

export const composeTronClaimFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  { account: Account },
  { rejectValue: TronComposeFailure }
>(`${TRON_STAKE_MODULE}/composeTronClaimFeeLevelsThunk`, async ({ account }, api) => {
  const fail = (message: string) => api.rejectWithValue({ kind: 'compose-failed', message });
  if (account.networkType !== 'tron') return fail('Invalid network type.');
  const contract = buildClaimContract(account);
  if (!contract) return fail('Invalid owner address.');
  const composed = await getKorvelConnect().tronComposeTransaction({
    contract,
    blockHash: TRON_DUMMY_BLOCK_HASH,
    blockHeight: TRON_DUMMY_BLOCK_HEIGHT,
  });
  if (!composed.success) return fail(composed.error.message);
  const { bandwidth: bytes } = composed.payload;
  const { availableStakedBandwidth = 0, availableFreeBandwidth = 0 } =
    account.misc.tronResources ?? {};
  const { feePerTx, feePerUnit } = computeBandwidthFeeLevel({
    availableStakedBandwidth,
    availableFreeBandwidth,
    bytes,
  });
  const fee = feePerTx || '0';
  return {
    normal: {
      type: 'final',
      totalSpent: fee,
      fee,
      feePerByte: feePerUnit || '0',
      bytes,
      inputs: [],
      outputs: [{ address: account.descriptor, amount: '0' }],
      outputsPermutation: [0],
    },
  };
});

const CANCELLED_BY_USER = ['Failure_ActionCancelled', 'Failure_PinCancelled', 'Method_Cancel'];

/** A refusal by the user is no fault to show an alert for. */
export function isEarnSigningCancelled({
  code = '',
  message,
}: {
  code?: string;
  message?: string;
}): boolean {
  if (message === 'tx-timeout') return false;
  return message === 'tx-cancelled' || CANCELLED_BY_USER.includes(code);
}

type TronSigningResult =
  | { serializedTx: string; txid: string; error?: undefined }
  | { error: { kind: 'sign-failed'; message: string } | { kind: 'cancelled' } };

export async function signTronContract({
  account,
  device,
  contract,
}: {
  account: Account;
  device: KorvelDevice;
  contract: TronContract;
}): Promise<TronSigningResult> {
  const fail = (message: string) => ({ error: { kind: 'sign-failed' as const, message } });
  const connect = getKorvelConnect();
  const info = await connect.blockchainGetInfo({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
  });
  if (!info.success) return fail(info.error.message);
  const { blockHash, blockHeight } = info.payload;
  const composed = await connect.tronComposeTransaction({ contract, blockHash, blockHeight });
  if (!composed.success) return fail(composed.error.message);

  const { ref_block_bytes, ref_block_hash, expiration, timestamp } = composed.payload;
  const { path, instance, state, useEmptyPassphrase } = device;
  const signed = await connect.tronSignTransaction({
    device: { path, instance, state, useEmptyPassphrase },
    path: account.path,
    ref_block_bytes,
    ref_block_hash,
    expiration,
    timestamp,
    contract: [contract],
  });
  if (!signed.success)
    return isEarnSigningCancelled(signed.error)
      ? { error: { kind: 'cancelled' } }
      : fail(signed.error.message);
  const { serializedTx, rawDataHex } = signed.payload;
  return serializedTx && rawDataHex
    ? { serializedTx, txid: tronTxIdFromRawData(rawDataHex) }
    : fail('Failed to serialize transaction.');
}
