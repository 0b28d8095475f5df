import type { KestrixAccount, KestrixTransaction } from '@korvel/blockchain-link/testing';
import type {
  LinkAccountRequest,
  LinkFeeEstimate,
  LinkFeeRequest,
} from '@korvel/blockchain-link-types';
import { isTronAddress } from '@korvel/tron';
import { TypedEmitter } from '@korvel/utils';
import type { TronChain, TronEntry } from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';
import { type BalanceHistoryRequest, sumByTime } from './balanceHistory';
import { describeBlocks, type Index, type IndexEvents, takePage } from './indexed';

const kindOf = ({ standard = 'TRC20' }: { standard?: string }) => ({ type: standard, standard });
/** A unit of energy costs so many sun. */
const ENERGY_PRICE = 100;
const TRANSFER_BYTES = 268;

export function indexTron({ symbol, ledger, push, ...chain }: TronChain): Index {
  const events = new TypedEmitter<IndexEvents>();

  const toWire = (entry: TronEntry): KestrixTransaction => {
    const { txid, hex, from, to, value, height, time, outcome, type, note, size } = entry;
    const block = ledger.blocks.find((one) => one.height === height);
    return {
      txid,
      vin: [{ n: 0, addresses: [from], isAddress: true }],
      vout: [{ n: 0, addresses: to ? [to] : [], isAddress: !!to, value: value.toString() }],
      blockHash: block?.hash,
      blockHeight: height,
      blockTime: time,
      confirmations: block ? ledger.head.height - height + 1 : 0,
      value: value.toString(),
      fees: String(outcome?.fee ?? 0),
      hex,
      size,
      tokenTransfers: outcome?.transfers.map((transfer) => ({
        ...transfer,
        ...kindOf(transfer),
        value: transfer.value.toString(),
      })),
      tronSpecific: {
        contractType: type,
        status: outcome?.status ?? -1,
        energyUsed: outcome?.energy,
        ...(note && { note }),
      },
    };
  };

  const tell = (entry: TronEntry) => {
    const tx = toWire(entry);
    const transfers = entry.outcome?.transfers.flatMap(({ from, to }) => [from, to]) ?? [];
    for (const address of new Set([entry.from, entry.to, ...transfers]))
      if (address) events.emit('transaction', { address, tx });
  };
  chain.events.on('transaction', tell);
  chain.events.on('block', ({ height, hash, txids }) => {
    events.emit('block', { height, hash });
    for (const txid of txids) tell(ledger.entries.get(txid)!);
  });

  const find = ({ txid }: { txid: string }) => {
    const entry = ledger.entries.get(txid);
    if (!entry) throw new Refusal(`Transaction '${txid}' not found`);
    return toWire(entry);
  };

  const getAccountInfo = (request: LinkAccountRequest): KestrixAccount => {
    const { descriptor, details = 'basic', page, pageSize, contractFilter } = request;
    if (!isTronAddress(descriptor)) throw new Refusal(`Invalid address: ${descriptor}`);
    const history = ledger.historyOf(descriptor).map(toWire);
    const mined = history.filter(({ blockHeight = -1 }) => blockHeight >= 0);
    const moved = new Set(
      history.flatMap((tx) => tx.tokenTransfers ?? []).map((one) => one.contract),
    );
    const tokens = [...ledger.tokens.values()]
      .filter(({ info }) =>
        contractFilter ? info.contract === contractFilter : moved.has(info.contract),
      )
      .map(({ info }) => ({
        ...info,
        ...kindOf(info),
        balance: ledger.tokenBalanceOf(info.contract, descriptor).toString(),
      }));
    const { items, ...place } = takePage(history, page, pageSize);
    const token = ledger.tokens.get(descriptor)?.info;
    return {
      address: descriptor,
      balance: String(ledger.accountOf(descriptor)?.balance ?? 0),
      unconfirmedBalance: '0',
      txs: mined.length,
      unconfirmedTxs: history.length - mined.length,
      nonTokenTxs: mined.filter(({ tokenTransfers }) => !tokenTransfers?.length).length,
      contractInfo: token && { ...token, ...kindOf(token) },
      chainExtraData: { payloadType: 'tron', payload: ledger.resourcesOf(descriptor) },
      tokens: details === 'basic' ? undefined : tokens,
      ...((details === 'txs' || details === 'txids') && place),
      ...(details === 'txs' && { transactions: items }),
      ...(details === 'txids' && { txids: items.map(({ txid }) => txid) }),
    };
  };

  /** A call costs its energy. A payment costs its bytes, unless they are free. */
  const estimateFee = ({ blocks = [1], specific = {} }: LinkFeeRequest): LinkFeeEstimate[] => {
    const { from = '', to = '', data = '' } = specific;
    const call = data.replace(/^0x/, '');
    const energyFee = call ? ledger.energyFor(to, call) * ENERGY_PRICE : 0;
    const estimate = {
      feePerUnit: String(ENERGY_PRICE),
      feePerTx: String(energyFee || ledger.bandwidthFee(from, TRANSFER_BYTES)),
      ...(call && { feeLimit: String(Math.ceil(energyFee * 1.2)) }),
    };
    return blocks.map(() => estimate);
  };

  return {
    symbol,
    events,
    methods: {
      getServerInfo: () => ({
        name: symbol === 'trx' ? 'Tron' : 'Tron Nile',
        shortcut: symbol.toUpperCase(),
        network: symbol.toUpperCase(),
        testnet: symbol !== 'trx',
        version: '1.0.0',
        decimals: 6,
        bestHeight: ledger.head.height,
        bestHash: ledger.head.hash,
      }),
      ...describeBlocks(ledger.blocks, find),
      getTransaction: find,
      getAccountInfo,
      getAccountBalanceHistory: (request: BalanceHistoryRequest) => {
        const { descriptor } = request;
        return sumByTime(ledger.historyOf(descriptor).map(toWire), descriptor, request);
      },
      estimateFee,
      pushTransaction: ({ hex }: { hex: string }) => ({ result: push(hex) }),
      getContractInfo: ({ contract }: { contract: string }) => {
        const info = ledger.tokens.get(contract)?.info;
        if (!info) throw new Refusal('contract not found');
        return { ...info, ...kindOf(info) };
      },
    },
  };
}
