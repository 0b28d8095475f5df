import type { KestrixServerInfo } from '@korvel/blockchain-link/testing';
import { TypedEmitter } from '@korvel/utils';
import type { BitcoinChain } from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';
import { Accounts } from './bitcoinAccounts';
import { type Index, type IndexEvents, takePage } from './indexed';

export function indexBitcoin({ symbol, ledger, push, ...chain }: BitcoinChain): Index {
  const accounts = new Accounts(ledger);
  const events = new TypedEmitter<IndexEvents>();

  chain.events.on('block', ({ height, hash }) => events.emit('block', { height, hash }));
  chain.events.on('transaction', (entry) => {
    const tx = accounts.toWire(entry);
    const touched = new Set([...tx.vin, ...tx.vout].flatMap(({ addresses }) => addresses ?? []));
    for (const address of touched) events.emit('transaction', { address, tx });
  });

  const findTransaction = ({ txid }: { txid: string }) => {
    const entry = ledger.entries.get(txid);
    if (!entry) throw new Refusal(`Transaction '${txid}' not found`);
    return accounts.toWire(entry);
  };

  const findBlock = (wanted: number | string) => {
    const found = ledger.blocks.find(({ height, hash }) =>
      wanted === 'latest' ? height === ledger.tip.height : wanted === height || wanted === hash,
    );
    if (!found) throw new Refusal('Block not found');
    return found;
  };

  const getServerInfo = (): KestrixServerInfo => ({
    name: ledger.coin.name,
    shortcut: symbol.toUpperCase(),
    network: symbol.toUpperCase(),
    testnet: ledger.coin.testnet ?? false,
    version: '1.0.0',
    decimals: 8,
    bestHeight: ledger.tip.height,
    bestHash: ledger.tip.hash,
    consensusBranchId: ledger.coin.consensusBranchId,
  });

  return {
    symbol,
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
      getAccountInfo: accounts.getAccountInfo,
      getAccountUtxo: accounts.getAccountUtxo,
      getAccountBalanceHistory: accounts.getAccountBalanceHistory,
      estimateFee: accounts.estimateFee,
      pushTransaction: ({ hex }: { hex: string }) => ({ result: push(hex) }),
    },
  };
}
