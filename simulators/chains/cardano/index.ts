import { TypedEmitter } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { bech32 } from '@scure/base';
import type { Chain } from '../chain';
import { type CardanoBlock, CardanoLedger } from './ledger';
import { readTransaction } from './rules';

export {
  type CardanoBlock,
  type CardanoEntry,
  type CardanoLedger,
  type CardanoOutput,
  LOVELACE,
  slotAt,
} from './ledger';
export { CARDANO_PROTOCOL } from './rules';

export const cardanoSymbols = ['ada'];

/** Tokens never travel without so many lovelace. */
const WITH_TOKENS = 1_500_000n;

export type CardanoToken = { name?: string; ticker?: string; decimals?: number };

export type CardanoChain = Chain & {
  ledger: CardanoLedger;
  events: TypedEmitter<{ block: CardanoBlock }>;
  /** The ledger takes a signed transaction in, or throws the reason of its refusal. */
  push: (bytes: Uint8Array) => string;
  tokens: Map<string, CardanoToken>;
  /** A token goes by its policy and name in hex. Some coins travel with it. */
  fundToken: (unit: string, address: string, amount: bigint | number | string) => string;
  /** The output that pays the coins carries a script of so many bytes. */
  fundWithScript: (address: string, amount: bigint | number, scriptSize: number) => string;
  /** The account earns so much more by staking. */
  reward: (stakeAddress: string, lovelace: bigint | number) => void;
};

/** People know tokens by their fingerprints (CIP-14). */
export const getFingerprint = (unit: string): string =>
  bech32.encode('asset', bech32.toWords(blake2b(Buffer.from(unit, 'hex'), { dkLen: 20 })));

export function createCardanoChain(symbol: string): CardanoChain {
  const ledger = new CardanoLedger();
  const events: CardanoChain['events'] = new TypedEmitter();
  return {
    symbol,
    decimals: 6,
    ledger,
    events,
    tokens: new Map(),
    push: (bytes) => ledger.add(readTransaction(bytes, ledger)),
    fund: (address, amount) => ledger.pay(address, new Map([['lovelace', BigInt(amount)]])),
    fundToken: (unit, address, amount) =>
      ledger.pay(
        address,
        new Map([
          ['lovelace', WITH_TOKENS],
          [unit, BigInt(amount)],
        ]),
      ),
    fundWithScript: (address, amount, scriptSize) =>
      ledger.pay(address, new Map([['lovelace', BigInt(amount)]]), scriptSize),
    reward: (stakeAddress, lovelace) => ledger.reward(stakeAddress, BigInt(lovelace)),
    mine: (count = 1) => {
      for (let left = count; left > 0; left--) events.emit('block', ledger.mine());
    },
  };
}
