import { tronAddressToHex } from '@korvel/tron';
import { TypedEmitter } from '@korvel/utils';
import { encodeFunctionData, erc20Abi } from 'viem';
import type { StakingChain, TokenInfo } from '../chain';
import { type TronBlock, type TronEntry, TronLedger } from './ledger';

export type { TronEntry } from './ledger';

export const tronSymbols = ['trx', 'ttrx'];

export type TronChain = StakingChain & {
  ledger: TronLedger;
  events: TypedEmitter<{ block: TronBlock; transaction: TronEntry }>;
  /** The ledger takes a signed transaction in, or throws the reason of its refusal. */
  push: (hex: string) => string;
  /** The token gets a TRC-20 contract of its own. */
  addToken: (token: TokenInfo) => void;
  fundToken: (contract: string, address: string, amount: bigint | number | string) => string;
};

export function createTronChain(symbol: string): TronChain {
  const ledger = new TronLedger(symbol);
  const events: TronChain['events'] = new TypedEmitter();
  const owner_address = tronAddressToHex(ledger.treasury)!;

  const push = (hex: string): string => {
    const entry = ledger.accept(hex);
    events.emit('transaction', entry);
    return entry.txid;
  };
  const readAddress = (address: string): string => {
    const hex = tronAddressToHex(address);
    if (!hex) throw new Error(`Invalid address: ${address}`);
    return hex;
  };

  return {
    symbol,
    decimals: 6,
    ledger,
    events,
    push,
    fund: (address, amount) => {
      const value = { owner_address, to_address: readAddress(address), amount: String(amount) };
      return push(ledger.act({ type: 'TransferContract', parameter: { value } }));
    },
    addToken: (token) => ledger.addToken(token),
    fundToken: (contract, address, amount) => {
      const data = encodeFunctionData({
        abi: erc20Abi,
        functionName: 'transfer',
        args: [`0x${readAddress(address).slice(2)}`, BigInt(amount)],
      }).slice(2);
      const value = { owner_address, contract_address: readAddress(contract), data };
      return push(ledger.act({ type: 'TriggerSmartContract', parameter: { value } }));
    },
    passDay: () => {
      ledger.passTime(24 * 3600);
      events.emit('block', ledger.mine());
    },
    mine: (count = 1) => {
      for (let left = count; left > 0; left--) events.emit('block', ledger.mine());
    },
  };
}
