import { CustomError } from '@korvel/blockchain-link-types';
import { bytesToHex, bytesToUtf8 } from '@korvel/utils';
import {
  type RawTransaction,
  reversedHex,
  scriptToAddress,
  Transaction,
  type TransactionOutput,
} from '@korvel/utxo';
import type { KestrixTransaction, KestrixVinVout } from '../kestrix/wire';
import type { CachingElectrumClient } from './client';
import { blockheaderToBlockhash, blockheaderToTime } from './conversions';
import { memoryOf, type ServerMemory } from './memory';

export type HistoryEntry = { tx_hash: string; height: number };

/** Characters. What is older than that is asked for again. */
const MAX_KEPT = 2 ** 26;
/** So many blocks below the top, no branch replaces one any more. */
const SETTLED = 100;

/** Transactions and headers are what they are for ever, unlike the answers that a new block outdates. */
class ChainData {
  private readonly memory: ServerMemory;

  constructor(private readonly client: CachingElectrumClient) {
    this.memory = memoryOf(client.options?.url ?? '');
  }

  async getHex(txid: string): Promise<string> {
    const { memory } = this;
    const known = memory.hexes.get(txid);
    if (known) return known;
    const hex = await this.client.request<string>('blockchain.transaction.get', txid, false);
    if (memory.size > MAX_KEPT) {
      memory.hexes.clear();
      memory.size = 0;
    }
    memory.hexes.set(txid, hex);
    memory.size += hex.length;
    return hex;
  }

  async getHeader(height: number): Promise<string> {
    const { height: top = 0, hex: tip } = this.client.lastBlock ?? {};
    const { headers } = this.memory;
    const known = headers.get(height);
    if (known && (known.tip === tip || height + SETTLED <= top)) return known.header;
    const header = await this.client.request<string>('blockchain.block.header', height);
    headers.set(height, { header, tip });
    return header;
  }
}

const all = new WeakMap<CachingElectrumClient, ChainData>();
function dataOf(client: CachingElectrumClient): ChainData {
  const data = all.get(client) ?? new ChainData(client);
  all.set(client, data);
  return data;
}

export const getRawTransactions = (
  client: CachingElectrumClient,
  txids: readonly string[],
): Promise<RawTransaction[]> =>
  Promise.all(txids.map(async (txid) => ({ txid, hex: await dataOf(client).getHex(txid) })));

/** The time of a mined block. */
export const getBlockTime = async (
  client: CachingElectrumClient,
  height: number,
): Promise<number> => blockheaderToTime(await dataOf(client).getHeader(height));

async function getTransactionById(client: CachingElectrumClient, txid: string) {
  const transaction = Transaction.fromHex(await dataOf(client).getHex(txid), client.network!);
  if (transaction.getId() !== txid)
    throw new CustomError('invalid_answer', 'The backend gave another transaction');
  return transaction;
}

function describe(
  output: TransactionOutput | undefined,
  n: number,
  client: CachingElectrumClient,
): KestrixVinVout {
  const address = output && scriptToAddress(output.script, client.network!);
  const isData = output?.script[0] === 0x6a;
  const note = isData ? [`OP_RETURN (${bytesToUtf8(output.script.slice(2))})`] : [];
  return {
    n,
    addresses: address ? [address] : note,
    isAddress: address !== undefined,
    value: output?.value.toString(),
  };
}

/** A server tells of inputs only which outputs they spend: their transactions tell the rest. */
async function getTransaction(
  client: CachingElectrumClient,
  { tx_hash, height }: HistoryEntry,
): Promise<KestrixTransaction> {
  const transaction = await getTransactionById(client, tx_hash);
  const { ins, outs } = transaction;
  const spent = await Promise.all(
    ins.map(async ({ hash, index }) =>
      transaction.isCoinbase()
        ? undefined
        : (await getTransactionById(client, reversedHex(hash))).outs[index],
    ),
  );
  const sum = (outputs: (TransactionOutput | undefined)[]) =>
    outputs.reduce((total, output) => total + (output?.value ?? 0n), 0n);
  const header = height > 0 ? await dataOf(client).getHeader(height) : undefined;
  const hex = await dataOf(client).getHex(tx_hash);
  const tip = client.lastBlock?.height ?? height;
  return {
    txid: tx_hash,
    vin: ins.map(({ hash, index, sequence }, n) => ({
      ...describe(spent[n], n, client),
      txid: reversedHex(hash),
      vout: index,
      sequence,
    })),
    vout: outs.map((output, n) => ({
      ...describe(output, n, client),
      hex: bytesToHex(output.script),
    })),
    blockHash: header && blockheaderToBlockhash(header),
    blockHeight: header ? height : -1,
    blockTime: header ? blockheaderToTime(header) : Math.floor(Date.now() / 1000),
    confirmations: header ? tip - height + 1 : 0,
    value: sum(outs).toString(),
    fees: transaction.isCoinbase() ? '0' : (sum(spent) - sum(outs)).toString(),
    hex,
    size: hex.length / 2,
    vsize: transaction.virtualSize(),
  };
}

export const getTransactions = (
  client: CachingElectrumClient,
  entries: readonly HistoryEntry[],
): Promise<KestrixTransaction[]> =>
  Promise.all(entries.map((entry) => getTransaction(client, entry)));
