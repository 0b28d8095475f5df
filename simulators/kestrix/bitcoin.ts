import type { KestrixServerInfo } from '@korvel/blockchain-link/testing';
import { TypedEmitter } from '@korvel/utils';
import type { BitcoinChain } from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';
import { Accounts } from './bitcoinAccounts';
import { describeBlocks, type Index, type IndexEvents } from './indexed';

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
      ...describeBlocks(ledger.blocks, findTransaction),
      getTransaction: findTransaction,
      getAccountInfo: accounts.getAccountInfo,
      getAccountUtxo: accounts.getAccountUtxo,
      getAccountBalanceHistory: accounts.getAccountBalanceHistory,
      estimateFee: accounts.estimateFee,
      pushTransaction: ({ hex }: { hex: string }) => ({ result: push(hex) }),
    },
  };
}
