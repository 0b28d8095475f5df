import { hexToBytes } from '@korvel/utils';
import {
  addressToScript,
  dataScript,
  estimateVirtualSize,
  type PaymentType,
  SCRIPT_LENGTH,
} from '@korvel/utxo';
import type { BitcoinNetworkInfo } from '../../data/coinInfo';
import type { TxInput } from './inputs';
import type { TxOutput } from './outputs';
import { getPaymentType } from './scriptTypes';

/** A stranger's input tells by its script what will unlock it. */
function getExternalType({ script_pubkey = '' }: TxInput): PaymentType | undefined {
  const types: [string, PaymentType][] = [
    ['76a914', 'p2pkh'],
    ['a914', 'p2sh'],
    ['0014', 'p2wpkh'],
    ['5120', 'p2tr'],
  ];
  return types.find(([start]) => script_pubkey.toLowerCase().startsWith(start))?.[1];
}

function getInputType(input: TxInput): PaymentType | undefined {
  if (input.multisig) return undefined;
  const { script_type = 'SPENDADDRESS' } = input;
  return script_type === 'EXTERNAL' ? getExternalType(input) : getPaymentType(script_type);
}

function getScriptLength(output: TxOutput, { network }: BitcoinNetworkInfo): number | undefined {
  const { address, address_n, op_return_data = '', script_type = 'PAYTOADDRESS' } = output;
  if (address) return addressToScript(address, network).length;
  if (!address_n) return dataScript(hexToBytes(op_return_data)).length;
  const type = output.multisig ? undefined : getPaymentType(script_type);
  return type && SCRIPT_LENGTH[type];
}

const areKnown = <T>(list: readonly (T | undefined)[]): list is T[] => !list.includes(undefined);

/** The virtual size that the signed transaction will have. Nothing for shared wallets. */
export function getTransactionVbytes(
  inputs: readonly TxInput[],
  outputs: readonly TxOutput[],
  coinInfo: BitcoinNetworkInfo,
): number | undefined {
  const types = inputs.map(getInputType);
  const lengths = outputs.map((output) => getScriptLength(output, coinInfo));
  return areKnown(types) && areKnown(lengths)
    ? estimateVirtualSize(types, lengths, coinInfo.network)
    : undefined;
}
