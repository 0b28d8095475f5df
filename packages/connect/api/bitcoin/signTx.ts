import type { MessagesSchema } from '@korvel/messages';
import type { BitcoinNetworkInfo } from '../../data/coinInfo';
import type { TypedCall } from '../../device/commands';
import { TypedError } from '../../errors';
import type { TxInput } from './inputs';
import type { TxOutput } from './outputs';
import type { RefTransaction } from './refTransactions';

type Request = MessagesSchema.TxRequest;
type Piece = MessagesSchema.TxAck;
/** What the device is told of the transaction as a whole. */
export type SignOptions = Omit<
  MessagesSchema.SignTx,
  'inputs_count' | 'outputs_count' | 'coin_name'
>;

export type SignTxParams = {
  typedCall: TypedCall;
  coinInfo: BitcoinNetworkInfo;
  inputs: readonly TxInput[];
  outputs: readonly TxOutput[];
  refTxs: readonly RefTransaction[];
  options: SignOptions;
};

export type SignedTx = {
  /** One for each input; none for those that are not the device's. */
  signatures: (string | undefined)[];
  serializedTx?: string;
};

function take<T>(list: readonly T[] | undefined, index = 0): T {
  const item = list?.[index];
  if (item === undefined)
    throw TypedError('Runtime', `signTx: the device asks for a missing piece ${index}`);
  return item;
}

function describe(transaction: RefTransaction): MessagesSchema.PrevTx {
  const { version, lock_time, extra_data = '', timestamp, version_group_id, expiry } = transaction;
  const outputs = 'outputs' in transaction ? transaction.outputs : transaction.bin_outputs;
  return {
    version,
    lock_time,
    inputs_count: transaction.inputs.length,
    outputs_count: outputs.length,
    extra_data_len: extra_data.length / 2,
    timestamp,
    version_group_id,
    expiry,
  };
}

/** A piece of a transaction that the device has only heard of. */
function getReferencedPiece(
  { request_type, details = {} }: Request,
  refTxs: readonly RefTransaction[],
): Piece {
  const { tx_hash, request_index, extra_data_offset = 0, extra_data_len = 0 } = details;
  const transaction = refTxs.find(({ hash }) => hash === tx_hash?.toLowerCase());
  if (!transaction)
    throw TypedError('Method_InvalidParameter', `refTx: ${tx_hash} is needed and was not provided`);
  const { inputs } = transaction;
  const isOriginal = 'outputs' in transaction;
  switch (request_type) {
    case 'TXMETA':
      return { prev_tx: describe(transaction) };
    case 'TXINPUT':
      return { prev_input: take(inputs as MessagesSchema.PrevInput[], request_index) };
    case 'TXOUTPUT':
      return { prev_output: take(isOriginal ? undefined : transaction.bin_outputs, request_index) };
    case 'TXORIGINPUT':
      return { input: take(isOriginal ? transaction.inputs : undefined, request_index) };
    case 'TXORIGOUTPUT':
      return { output: take(isOriginal ? transaction.outputs : undefined, request_index) };
    case 'TXEXTRADATA': {
      const start = extra_data_offset * 2;
      const data = transaction.extra_data ?? '';
      return { extra_data: data.slice(start, start + extra_data_len * 2) };
    }
    default:
      throw TypedError('Runtime', `signTx: unexpected request ${request_type}`);
  }
}

function getPiece(request: Request, { inputs, outputs, refTxs }: SignTxParams): Piece {
  const { request_type, details } = request;
  if (details?.tx_hash) return getReferencedPiece(request, refTxs);
  if (request_type === 'TXINPUT') return { input: take(inputs, details?.request_index) };
  if (request_type === 'TXOUTPUT') return { output: take(outputs, details?.request_index) };
  throw TypedError('Runtime', `signTx: unexpected request ${request_type}`);
}

/** Gives the device the transaction piece by piece, and gathers the signed one as it comes back. */
export async function signTx(params: SignTxParams): Promise<SignedTx> {
  const { typedCall, coinInfo, inputs, outputs, options } = params;
  const signatures = inputs.map((): string | undefined => undefined);
  const serialized: string[] = [];

  let { message: request } = await typedCall('SignTx', 'TxRequest', {
    ...options,
    coin_name: coinInfo.name,
    inputs_count: inputs.length,
    outputs_count: outputs.length,
  });
  for (;;) {
    const { signature_index, signature, serialized_tx } = request.serialized ?? {};
    if (serialized_tx) serialized.push(serialized_tx);
    if (signature && signature_index !== undefined) signatures[signature_index] = signature;
    if (request.request_type === 'TXFINISHED') break;
    request = (await typedCall('TxAck', 'TxRequest', getPiece(request, params))).message;
  }
  return { signatures, ...(serialized.length && { serializedTx: serialized.join('') }) };
}
