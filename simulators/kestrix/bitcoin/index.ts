import type { KestrixServerInfo } from '@korvel/blockchain-link/testing';
import { TypedEmitter } from '@korvel/utils';
import { Transaction } from '@korvel/utxo';
import { type Chain, type ChainEvents, Refusal, takePage } from '../chain';
import { Answers } from './answers';
import { type Block, Ledger } from './ledger';
import { bitcoinNetworks } from './networks';
import { judge } from './rules';

export { bitcoinNetworks };

export function createBitcoinChain(symbol: string): Chain {
  const coin = bitcoinNetworks[symbol];
  if (!coin) throw new Error(`There is no bitcoin-like network "${symbol}"`);
  const ledger = new Ledger(coin);
  const answers = new Answers(ledger);
  const events = new TypedEmitter<ChainEvents>();

  const findTransaction = ({ txid }: { txid: string }) => {
    const entry = ledger.entries.get(txid);
    if (!entry) throw new Refusal(`Transaction '${txid}' not found`);
    return answers.toWire(entry);
  };

  const findBlock = (wanted: number | string) => {
    const found = ledger.blocks.find(({ height, hash }) =>
      wanted === 'latest' ? height === ledger.tip.height : wanted === height || wanted === hash,
    );
    if (!found) throw new Refusal('Block not found');
    return found;
  };

  const accept = (transaction: Transaction): string => {
    const { conflicts } = judge(transaction, ledger);
    for (const txid of conflicts) ledger.remove(txid);
    const entry = ledger.add(transaction);
    const tx = answers.toWire(entry);
    const touched = new Set([...tx.vin, ...tx.vout].flatMap(({ addresses }) => addresses ?? []));
    for (const address of touched) events.emit('transaction', { address, tx });
    return entry.txid;
  };

  const push = ({ hex }: { hex: string }) => {
    let transaction: Transaction;
    try {
      transaction = Transaction.fromHex(hex, coin.network);
    } catch {
      throw new Refusal('-22: TX decode failed. Make sure the tx has at least one input.');
    }
    try {
      return { result: accept(transaction) };
    } catch (error) {
      if (error instanceof Refusal) throw new Refusal(`-26: ${error.message}`);
      throw error;
    }
  };

  const announce = (blocks: Block[]) => {
    for (const { height, hash } of blocks) events.emit('block', { height, hash });
  };

  const getServerInfo = (): KestrixServerInfo => ({
    name: coin.name,
    shortcut: symbol.toUpperCase(),
    network: symbol.toUpperCase(),
    testnet: coin.testnet ?? false,
    version: '1.0.0',
    decimals: 8,
    bestHeight: ledger.tip.height,
    bestHash: ledger.tip.hash,
    consensusBranchId: coin.consensusBranchId,
  });

  return {
    symbol,
    decimals: 8,
    events,
    methods: {
      getServerInfo,
      getBlockHash: ({ height }: { height: number }) => ({ hash: findBlock(height).hash }),
      getBlock: ({ block }: { block: number | string }) => {
        const { txids, hash, height } = findBlock(block);
        const { items, ...place } = takePage(txids, 1, 1000);
        const txs = items.map((txid) => findTransaction({ txid }));
        return { ...place, hash, height, txCount: txids.length, txs };
      },
      getTransaction: findTransaction,
      getAccountInfo: answers.getAccountInfo,
      getAccountUtxo: answers.getAccountUtxo,
      getAccountBalanceHistory: answers.getAccountBalanceHistory,
      estimateFee: answers.estimateFee,
      pushTransaction: push,
    },
    fund: (address, amount) => accept(ledger.pay(address, BigInt(amount))),
    mine: (count = 1) => announce(ledger.mine(count)),
    reorganise: (depth = 1, { without = [] } = {}) => announce(ledger.reorganise(depth, without)),
  };
}
