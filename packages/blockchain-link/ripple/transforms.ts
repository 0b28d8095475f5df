import type {
  LinkServerInfo,
  LinkTransaction,
  LinkTransactionType,
} from '@korvel/blockchain-link-types';
import { RIPPLE_DECIMALS, RIPPLE_EPOCH } from './constants';
import type { XrplMetadata, XrplTransaction } from './xrplApi';

export type XrplServerInfo = {
  info: {
    build_version: string;
    network_id?: number;
    validated_ledger?: {
      seq: number;
      hash: string;
      reserve_base_xrp: number;
      reserve_inc_xrp: number;
    };
  };
};

export const transformServerInfo = ({ info }: XrplServerInfo): Omit<LinkServerInfo, 'url'> => ({
  name: 'Ripple',
  shortcut: 'xrp',
  network: 'xrp',
  testnet: false,
  version: info.build_version,
  decimals: RIPPLE_DECIMALS,
  blockHeight: info.validated_ledger?.seq ?? 0,
  blockHash: info.validated_ledger?.hash ?? '',
});

const isDrops = (amount: unknown): amount is string =>
  typeof amount === 'string' && /^\d+$/.test(amount);

type Metadata = XrplMetadata | string | undefined;
const resultOf = (metadata: Metadata) =>
  typeof metadata === 'object' ? metadata.TransactionResult : undefined;

/**
 * What reaches the receiver. A partial payment may name a million and deliver a drop, so the ledger's own
 * word counts wherever there is one.
 */
function getAmount({ DeliverMax, Amount }: XrplTransaction, metadata: Metadata) {
  const delivered = typeof metadata === 'object' ? metadata.delivered_amount : undefined;
  const amount = isDrops(delivered) ? delivered : (DeliverMax ?? Amount);
  return isDrops(amount) ? amount : undefined;
}

function getType(
  { Account }: XrplTransaction,
  metadata: Metadata,
  amount: string | undefined,
  descriptor: string | undefined,
): LinkTransactionType {
  if (!(resultOf(metadata) ?? 'tes').startsWith('tes')) return 'failed';
  if (!descriptor || amount === undefined) return 'unknown';
  return Account === descriptor ? 'sent' : 'recv';
}

/** A payment as the owner of the address sees it; whatever else the ledger knows stays unknown. */
export function transformTransaction(
  hash: string | undefined,
  transaction: XrplTransaction,
  metadata?: Metadata,
  descriptor?: string,
): LinkTransaction {
  const { TransactionType, Destination, DestinationTag, Fee, date, ledger_index } = transaction;
  const { Account, Sequence } = transaction;
  const isPayment = TransactionType === 'Payment';
  const amount = isPayment ? getAmount(transaction, metadata) : undefined;
  const type = isPayment ? getType(transaction, metadata, amount, descriptor) : 'unknown';
  const target = { addresses: [Destination ?? ''], isAddress: true, amount, n: 0 };
  return {
    type,
    txid: hash ?? '',
    amount: amount ?? '0',
    fee: Fee ?? '0',
    blockTime: date === undefined ? Math.floor(Date.now() / 1000) : date + RIPPLE_EPOCH,
    blockHeight: ledger_index,
    blockHash: hash ?? '',
    targets: type === 'unknown' ? [] : [target],
    tokens: [],
    internalTransfers: [],
    details: { vin: [], vout: [], size: 0, totalInput: '0', totalOutput: '0' },
    ...(Account === descriptor && Sequence && { sequence: String(Sequence) }),
    rippleSpecific: { destinationTag: isPayment ? DestinationTag : undefined },
  };
}
