// Transactions in the Tron protocol's own form.
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { readBytesFields, writeBytes, writeNumber } from './protobuf';

type Owned<Fields = unknown> = { owner_address: string } & Fields;
/** Addresses are hexadecimal, with the prefix "41"; amounts are sun. */
type ContractValues = {
  TransferContract: Owned<{ to_address: string; amount: string | number }>;
  TriggerSmartContract: Owned<{
    contract_address: string;
    data: string;
    call_value?: string | number;
  }>;
  FreezeBalanceV2Contract: Owned<{ balance: string | number; resource?: TronResource }>;
  UnfreezeBalanceV2Contract: Owned<{ balance: string | number; resource?: TronResource }>;
  WithdrawExpireUnfreezeContract: Owned;
  WithdrawBalanceContract: Owned;
  VoteWitnessContract: Owned<{ votes: { vote_address: string; vote_count: string | number }[] }>;
};
/** By its name or its number in the protocol. */
export type TronResource = 'BANDWIDTH' | 'ENERGY' | 0 | 1;
export const isEnergy = (resource?: TronResource): boolean =>
  resource === 'ENERGY' || resource === 1;

export type TronContractType = keyof ContractValues;
export type TronContract = {
  [Type in TronContractType]: { type: Type; parameter: { value: ContractValues[Type] } };
}[TronContractType];

/** Hexadecimal texts, milliseconds, and sun. */
export type TronTransactionFields = {
  ref_block_bytes: string;
  ref_block_hash: string;
  expiration: number | string;
  timestamp: number | string;
  fee_limit?: number | string;
  data?: string;
};

const hexField = (field: number, hex = '') => writeBytes(field, hexToBytes(hex.replace(/^0x/, '')));

type Writer<Type extends TronContractType> = (value: ContractValues[Type]) => Uint8Array[];
const freeze = ({ balance, resource }: ContractValues['FreezeBalanceV2Contract']) => [
  writeNumber(2, balance),
  writeNumber(3, isEnergy(resource) ? 1 : 0),
];

/** The protocol's number of each kind, and what follows the owner's address. */
const contracts: { [Type in TronContractType]: { number: number; write: Writer<Type> } } = {
  TransferContract: {
    number: 1,
    write: ({ to_address, amount }) => [hexField(2, to_address), writeNumber(3, amount)],
  },
  VoteWitnessContract: {
    number: 4,
    write: ({ votes }) =>
      votes.map(({ vote_address, vote_count }) =>
        writeBytes(2, concatBytes(hexField(1, vote_address), writeNumber(2, vote_count))),
      ),
  },
  WithdrawBalanceContract: { number: 13, write: () => [] },
  TriggerSmartContract: {
    number: 31,
    write: ({ contract_address, call_value, data }) => [
      hexField(2, contract_address),
      writeNumber(3, call_value),
      hexField(4, data),
    ],
  },
  FreezeBalanceV2Contract: { number: 54, write: freeze },
  UnfreezeBalanceV2Contract: { number: 55, write: freeze },
  WithdrawExpireUnfreezeContract: { number: 56, write: () => [] },
};

function writeContract({ type, parameter }: TronContract): Uint8Array {
  const { number, write } = contracts[type];
  const { value } = parameter;
  const content = concatBytes(
    hexField(1, value.owner_address),
    ...(write as (value: unknown) => Uint8Array[])(value),
  );
  const wrapped = concatBytes(
    writeBytes(1, utf8ToBytes(`type.googleapis.com/protocol.${type}`)),
    writeBytes(2, content),
  );
  return concatBytes(writeNumber(1, number), writeBytes(2, wrapped));
}

/** What is signed, and what the transaction's id is the hash of. */
export const encodeTronContractRawData = (
  contract: TronContract,
  fields: TronTransactionFields,
): Uint8Array =>
  concatBytes(
    hexField(1, fields.ref_block_bytes),
    hexField(4, fields.ref_block_hash),
    writeNumber(8, fields.expiration),
    hexField(10, fields.data),
    writeBytes(11, writeContract(contract)),
    writeNumber(14, fields.timestamp),
    writeNumber(18, fields.fee_limit),
  );

/** As nodes take it: raw data and one signature, both hexadecimal. */
export const encodeBroadcastTransaction = (rawData: string, signature: string): string =>
  bytesToHex(concatBytes(hexField(1, rawData), hexField(2, signature)));

export function decodeBroadcastTransaction(hex: string): {
  rawData: Uint8Array;
  signature: Uint8Array[];
} {
  const fields = readBytesFields(hexToBytes(hex.replace(/^0x/, '')), [1, 2]);
  const contentOf = (wanted: number) =>
    fields.filter(({ field }) => field === wanted).map(({ content }) => content);
  const rawData = contentOf(1).at(-1);
  if (!rawData) throw new Error('Missing rawData in broadcast transaction');
  return { rawData, signature: contentOf(2) };
}
