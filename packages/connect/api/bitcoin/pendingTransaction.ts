import type { KestrixTransaction } from '@korvel/blockchain-link/utils';
import type { AccountAddresses } from '@korvel/blockchain-link-types';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { scriptToAddress, type Transaction } from '@korvel/utxo';
import { getSerializedPath } from '../../utils/paths';
import { indexAddresses } from './accountAddresses';
import type { TxInput } from './inputs';
import type { TxOutput } from './outputs';

type Request = {
  addresses: AccountAddresses;
  inputs: readonly TxInput[];
  outputs: readonly TxOutput[];
};

const sum = (records: readonly { amount: string | number }[]): bigint =>
  records.reduce((total, { amount }) => total + BigInt(amount), 0n);

/** The signed transaction as an indexer will report it, for the account's history until it does. */
export function createPendingTransaction(
  transaction: Transaction,
  { addresses, inputs, outputs }: Request,
): KestrixTransaction {
  const { network } = transaction;
  const hex = transaction.toHex();
  const findAddress = indexAddresses(addresses);
  const addressOfInput = ({ address_n, script_pubkey }: TxInput): string | undefined =>
    script_pubkey
      ? scriptToAddress(hexToBytes(script_pubkey), network)
      : findAddress(getSerializedPath(address_n ?? []))?.address;
  const describe = (n: number, address: string | undefined, value: string) => ({
    n,
    addresses: address ? [address] : [],
    isAddress: address !== undefined,
    value,
  });
  return {
    txid: transaction.getId(),
    vin: inputs.map((input, n) => ({
      ...describe(n, addressOfInput(input), String(input.amount)),
      txid: input.prev_hash,
      vout: input.prev_index,
      sequence: transaction.ins[n]?.sequence,
    })),
    vout: transaction.outs.map(({ value, script }, n) => ({
      ...describe(n, scriptToAddress(script, network), value.toString()),
      hex: bytesToHex(script),
    })),
    blockHeight: -1,
    blockTime: Math.floor(Date.now() / 1000),
    confirmations: 0,
    value: sum(outputs).toString(),
    fees: (sum(inputs) - sum(outputs)).toString(),
    hex,
    size: hex.length / 2,
    vsize: transaction.virtualSize(),
  };
}
