import { MessagesSchema } from '@korvel/messages';
import { Assert } from '@korvel/schema-utils';
import type { BitcoinNetworkInfo } from '../../data/coinInfo';
import { fixPath, getHDPath, getScriptType, validatePath } from '../../utils/paths';
import { convertMultisigPubKey, type LooseMultisig } from '../../utils/xpub';
import { type ParamRule, validateParams } from '../common/params';

export type TxInput = MessagesSchema.TxInput;

/** As callers write it: paths may be texts, and keys of shared wallets extended public keys. */
export type Loose<Piece> = Omit<Piece, 'address_n' | 'multisig' | 'amount' | 'script_type'> & {
  address_n?: string | readonly number[];
  multisig?: LooseMultisig;
  amount?: string | number;
  script_type?: string;
};
export type LooseInput = Loose<TxInput>;

const COMMON_RULES: ParamRule[] = [
  { name: 'prev_hash', type: 'string', required: true },
  { name: 'prev_index', type: 'number', required: true },
  { name: 'amount', type: 'uint', required: true },
  { name: 'script_type', type: 'string' },
  { name: 'sequence', type: 'number' },
  { name: 'multisig', type: 'object' },
  { name: 'coinjoin_flags', type: 'number' },
];
const EXTERNAL_RULES: ParamRule[] = [
  { name: 'script_pubkey', type: 'string', required: true },
  { name: 'commitment_data', type: 'string' },
  { name: 'ownership_proof', type: 'string' },
  { name: 'script_sig', type: 'string' },
  { name: 'witness', type: 'string' },
];

export const validateKorvelInputs = (
  inputs: readonly LooseInput[],
  { network }: BitcoinNetworkInfo,
): TxInput[] =>
  inputs.map((given) => {
    const input = convertMultisigPubKey(network, fixPath(given));
    validateParams(input, COMMON_RULES);
    if (input.script_type === 'EXTERNAL') validateParams(input, EXTERNAL_RULES);
    else validatePath(input.address_n as number[]);
    Assert(MessagesSchema.TxInput, input);
    return input;
  });

type Coin = { path: string; txid: string; vout: number; amount: string };

/** By default the input is final: nobody can replace the transaction. */
export function inputToKorvel(
  { path, txid, vout, amount }: Coin,
  sequence = 0xffffffff,
): TxInput & { address_n: number[] } {
  const address_n = getHDPath(path);
  return {
    address_n,
    prev_index: vout,
    prev_hash: txid,
    script_type: getScriptType(address_n),
    amount,
    sequence,
  };
}
