// A transaction in parts, for devices that are told each of them. Those of today take the
// transaction's own bytes instead (`prepareSigning`) and read the parts from there, so the app
// itself calls none of this: it is for callers that speak to a device in its fields.
import { bytesToHex } from '@korvel/utils';
import { Asset, type OperationRecord, type Transaction, xdr } from '@stellar/stellar-sdk/base';
import { toStroops } from '../constants';
import { toDeviceAuthorizationEntry, toDeviceContractCall } from './authorization';

export type DeviceStellarAsset = {
  /** 0 for lumens, 1 for codes of up to four characters, 2 for longer ones. */
  type: 0 | 1 | 2;
  code: string;
  issuer?: string;
};

export function toDeviceAsset(asset: Asset): DeviceStellarAsset {
  const { code, issuer } = asset;
  if (asset.isNative()) return { type: 0, code };
  return { type: asset.getAssetType() === 'credit_alphanum4' ? 1 : 2, code, issuer };
}

const writeAmount = (amount: string) => toStroops(amount).toFixed();

/** What devices can show; amounts in stroops. */
function writeOperation(operation: OperationRecord) {
  switch (operation.type) {
    case 'createAccount': {
      const { destination, startingBalance } = operation;
      return { new_account: destination, starting_balance: writeAmount(startingBalance) };
    }
    case 'payment': {
      const { destination, asset, amount } = operation;
      return {
        destination_account: destination,
        asset: toDeviceAsset(asset),
        amount: writeAmount(amount),
      };
    }
    case 'changeTrust': {
      const { line, limit } = operation;
      if (!(line instanceof Asset)) throw new Error('Unsupported asset type: liquidity pool');
      return { asset: toDeviceAsset(line), limit: writeAmount(limit) };
    }
    case 'invokeHostFunction': {
      const { func, auth = [] } = operation;
      if (func.type !== 'hostFunctionTypeInvokeContract')
        throw new Error(`Unsupported HostFunction type: ${func.type}`);
      return {
        function: { type: 0, invoke_contract: toDeviceContractCall(func.invokeContract) },
        auth: auth.map(toDeviceAuthorizationEntry),
      };
    }
    default:
      throw new Error(`Unsupported operation type: ${operation.type}`);
  }
}

const toDeviceOperation = (operation: OperationRecord) => {
  const content = writeOperation(operation);
  const { value: type } = xdr.OperationType.fromName(operation.type as xdr.OperationTypeName);
  return { type, ...(operation.source && { source_account: operation.source }), ...content };
};

function writeMemo(memo: xdr.Memo) {
  switch (memo.type) {
    case 'memoNone':
      return {};
    case 'memoText':
      return { memo_text: memo.text.toStringStrict() };
    case 'memoId':
      return { memo_id: String(memo.id) };
    case 'memoHash':
      return { memo_hash: bytesToHex(memo.hash.toBytes()) };
    case 'memoReturn':
      return { memo_hash: bytesToHex(memo.retHash.toBytes()) };
  }
}

/** The parameters of signing on the device. Fails for whatever they can't say in full. */
export function transformTransaction(transaction: Transaction) {
  const envelope = transaction.toEnvelope();
  if (envelope.type !== 'envelopeTypeTx') throw new Error('Unsupported envelope type');
  const { cond, ext, memo } = envelope.v1.tx;
  // Left out, they would make it another transaction than the one that was asked for.
  if (cond.type === 'precondV2') throw new Error(`Unsupported Preconditions type: ${cond.type}`);
  const { source, sequence, fee, timeBounds, operations, networkPassphrase } = transaction;
  return {
    network_passphrase: networkPassphrase,
    source_account: source,
    fee: Number(fee),
    sequence_number: sequence,
    ...(timeBounds && {
      timebounds_start: timeBounds.minTime,
      timebounds_end: timeBounds.maxTime,
    }),
    memo_type: xdr.MemoType.fromName(memo.type).value,
    ...writeMemo(memo),
    operations: operations.map(toDeviceOperation),
    /** What a contract call may read, write and use up, in hex. */
    ...(ext.type === 'sorobanData' && { soroban_data: bytesToHex(ext.sorobanData.toXdr()) }),
  };
}
