import type {
  KestrixAccount,
  KestrixToken,
  KestrixTransaction,
  KestrixUtxo,
  KestrixVinVout,
} from '@korvel/blockchain-link/testing';
import type {
  LinkAccountRequest,
  LinkBalanceHistoryPoint,
  LinkFeeRequest,
} from '@korvel/blockchain-link-types';
import { bytesToHex, bytesToUtf8 } from '@korvel/utils';
import {
  addressToScript,
  createAddressCache,
  type DerivedAddress,
  GAP_LIMIT,
  isAddress,
  reversedHex,
  scriptToAddress,
  type TransactionOutput,
} from '@korvel/utxo';
import {
  type BitcoinEntry as Entry,
  feeOf,
  type BitcoinLedger as Ledger,
  outpoint,
} from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';
import { takePage } from './indexed';

type OwnAddress = DerivedAddress & { script: string; isChange: boolean };

/** An account may have a thousand pages, all of which share this. */
type Summary = {
  version: number;
  addresses: OwnAddress[];
  history: Entry[];
  counters: Pick<
    KestrixAccount,
    'balance' | 'unconfirmedBalance' | 'txs' | 'unconfirmedTxs' | 'addrTxCount'
  >;
  describe: (address: OwnAddress) => KestrixToken;
};

export class Accounts {
  private readonly cache;
  private readonly scripts = new Map<string, string>();
  private readonly summaries = new Map<string, Summary>();

  constructor(private readonly ledger: Ledger) {
    this.cache = createAddressCache(ledger.coin.network);
  }

  private scriptOf(address: string): string {
    const known = this.scripts.get(address);
    if (known) return known;
    const script = bytesToHex(addressToScript(address, this.ledger.coin.network));
    this.scripts.set(address, script);
    return script;
  }

  private isUsed = (script: string) => this.ledger.historyOf([script]).length > 0;

  /** The search ends at a run of unused addresses, the gap limit. */
  private searchChain(descriptor: string, chain: 'receive' | 'change', gap: number): OwnAddress[] {
    const derive = (count: number) =>
      this.cache(descriptor, chain)
        .getFirst(count)
        .map((one) => ({
          ...one,
          script: this.scriptOf(one.address),
          isChange: chain === 'change',
        }));
    let found = derive(gap);
    for (;;) {
      const used = found.map(({ script }) => this.isUsed(script)).lastIndexOf(true) + 1;
      if (used + gap <= found.length) return found;
      found = derive(used + gap);
    }
  }

  private addressesOf(descriptor: string, gap = GAP_LIMIT): OwnAddress[] {
    const { network } = this.ledger.coin;
    if (isAddress(descriptor, network)) {
      const script = this.scriptOf(descriptor);
      return [{ address: descriptor, path: '', script, isChange: false }];
    }
    try {
      return (['receive', 'change'] as const).flatMap((chain) =>
        this.searchChain(descriptor, chain, gap),
      );
    } catch {
      throw new Refusal(`Invalid address or extended public key: ${descriptor}`);
    }
  }

  private side(output: TransactionOutput | undefined, n: number): KestrixVinVout {
    const address = output && scriptToAddress(output.script, this.ledger.coin.network);
    const isData = output?.script[0] === 0x6a;
    const note = isData ? [`OP_RETURN (${bytesToUtf8(output.script.slice(2))})`] : [];
    return {
      n,
      addresses: address ? [address] : note,
      isAddress: address !== undefined,
      value: output?.value.toString(),
    };
  }

  private blockOf = ({ height }: Entry) =>
    height < 0 ? undefined : this.ledger.blocks.find((one) => one.height === height);

  toWire(entry: Entry): KestrixTransaction {
    const { txid, transaction, hex, time, height } = entry;
    const { ledger } = this;
    const block = this.blockOf(entry);
    return {
      txid,
      vin: transaction.ins.map((input, n) => ({
        ...this.side(ledger.spentOutput(input), n),
        txid: reversedHex(input.hash),
        vout: input.index,
        sequence: input.sequence,
      })),
      vout: transaction.outs.map((output, n) => ({
        ...this.side(output, n),
        hex: bytesToHex(output.script),
      })),
      blockHash: block?.hash,
      blockHeight: height,
      blockTime: block?.time ?? time,
      confirmations: block ? ledger.tip.height - height + 1 : 0,
      value: transaction.outs.reduce((sum, { value }) => sum + value, 0n).toString(),
      fees: feeOf(transaction, ledger).toString(),
      hex,
      size: hex.length / 2,
      vsize: transaction.virtualSize(),
    };
  }

  /** The sums tell what a transaction took from these scripts, and what it gave them. */
  private movement({ transaction }: Entry, scripts: ReadonlySet<string>) {
    const own = (outputs: (TransactionOutput | undefined)[]) =>
      outputs.reduce(
        (sum, output) =>
          output && scripts.has(bytesToHex(output.script)) ? sum + output.value : sum,
        0n,
      );
    return {
      sent: own(transaction.ins.map((input) => this.ledger.spentOutput(input))),
      received: own(transaction.outs),
    };
  }

  private total(entries: Entry[], scripts: ReadonlySet<string>) {
    const movements = entries.map((entry) => this.movement(entry, scripts));
    const sent = movements.reduce((sum, one) => sum + one.sent, 0n);
    const received = movements.reduce((sum, one) => sum + one.received, 0n);
    return { sent, received, balance: received - sent };
  }

  private describeAddress({ address, path, script }: OwnAddress): KestrixToken {
    const mined = this.ledger.historyOf([script]).filter(({ height }) => height >= 0);
    const { sent, received, balance } = this.total(mined, new Set([script]));
    return {
      type: 'XPUBAddress',
      name: address,
      path,
      transfers: this.ledger.historyOf([script]).length,
      decimals: 8,
      balance: balance.toString(),
      totalSent: sent.toString(),
      totalReceived: received.toString(),
    };
  }

  private summarise(descriptor: string, gap?: number): Summary {
    const key = `${descriptor} ${gap}`;
    const known = this.summaries.get(key);
    if (known && known.version === this.ledger.version) return known;
    const addresses = this.addressesOf(descriptor, gap);
    const scripts = new Set(addresses.map(({ script }) => script));
    const history = this.ledger.historyOf(scripts);
    const mined = history.filter(({ height }) => height >= 0);
    const waiting = history.filter(({ height }) => height < 0);
    const described = new Map<string, KestrixToken>();
    const summary: Summary = {
      version: this.ledger.version,
      addresses,
      history,
      counters: {
        balance: this.total(mined, scripts).balance.toString(),
        unconfirmedBalance: this.total(waiting, scripts).balance.toString(),
        txs: mined.length,
        unconfirmedTxs: waiting.length,
        addrTxCount:
          addresses.length > 1
            ? addresses.reduce((sum, { script }) => sum + this.ledger.historyOf([script]).length, 0)
            : undefined,
      },
      describe: (address: OwnAddress) => {
        const token = described.get(address.script) ?? this.describeAddress(address);
        described.set(address.script, token);
        return token;
      },
    };
    this.summaries.set(key, summary);
    return summary;
  }

  getAccountInfo = (request: LinkAccountRequest): KestrixAccount => {
    const { descriptor, details = 'basic', gap, page, pageSize, from = 0, to } = request;
    const { addresses, history, counters, describe } = this.summarise(descriptor, gap);
    const hasPage = details === 'txs' || details === 'txids';
    const inRange =
      from || to
        ? history.filter(
            ({ height }) =>
              height < 0 || (height >= from && height <= (to || Number.POSITIVE_INFINITY)),
          )
        : history;
    const { items, ...place } = takePage(inRange, page, pageSize);
    const isLater = hasPage && place.page > 1;
    const touched = isLater
      ? new Set(items.flatMap(({ transaction }) => [...this.ledger.scriptsOf(transaction)]))
      : undefined;
    const listed = touched ? addresses.filter(({ script }) => touched.has(script)) : addresses;
    return {
      address: descriptor,
      ...counters,
      tokens: addresses.length > 1 && details !== 'basic' ? listed.map(describe) : undefined,
      ...(hasPage && place),
      ...(details === 'txs' && { transactions: items.map((entry) => this.toWire(entry)) }),
      ...(details === 'txids' && { txids: items.map(({ txid }) => txid) }),
    };
  };

  getAccountUtxo = ({ descriptor }: { descriptor: string }): KestrixUtxo[] => {
    const { ledger } = this;
    const owners = new Map(this.addressesOf(descriptor).map((one) => [one.script, one]));
    return ledger.historyOf(owners.keys()).flatMap(({ txid, transaction, height }) =>
      transaction.outs.flatMap(({ value, script }, vout) => {
        const owner = owners.get(bytesToHex(script));
        if (!owner || ledger.spenders.has(outpoint(txid, vout))) return [];
        return {
          txid,
          vout,
          value: value.toString(),
          height: Math.max(0, height),
          confirmations: height < 0 ? 0 : ledger.tip.height - height + 1,
          address: owner.address,
          path: owner.path,
          ...(transaction.isCoinbase() && { coinbase: true }),
        };
      }),
    );
  };

  getAccountBalanceHistory = (request: {
    descriptor: string;
    from?: number;
    to?: number;
    groupBy?: number;
  }): LinkBalanceHistoryPoint[] => {
    const { descriptor, from = 0, to = Number.POSITIVE_INFINITY, groupBy = 3600 } = request;
    const { addresses, history } = this.summarise(descriptor);
    const scripts = new Set(addresses.map(({ script }) => script));
    const points = new Map<
      number,
      { txs: number; sent: bigint; received: bigint; toSelf: bigint }
    >();
    for (const entry of [...history].reverse()) {
      const time = this.blockOf(entry)?.time;
      if (time === undefined || time < from || time > to) continue;
      const start = Math.floor(time / groupBy) * groupBy;
      const { sent, received } = this.movement(entry, scripts);
      const point = points.get(start) ?? { txs: 0, sent: 0n, received: 0n, toSelf: 0n };
      points.set(start, {
        txs: point.txs + 1,
        sent: point.sent + sent,
        received: point.received + received,
        toSelf: point.toSelf + (sent ? received : 0n),
      });
    }
    return [...points].map(([time, { txs, sent, received, toSelf }]) => ({
      time,
      txs,
      sent: sent.toString(),
      received: received.toString(),
      sentToSelf: toSelf.toString(),
    }));
  };

  /** Fees are in satoshi for 1000 bytes. Payments that may wait longer cost less. */
  estimateFee = ({ blocks = [] }: LinkFeeRequest) => {
    const { usualFee, relayFee } = this.ledger.coin;
    return blocks.map((target) => {
      // Nodes look back a thousand blocks, and know no fee for a longer wait.
      if (target > 1008) return { feePerUnit: '-1' };
      const rate = Math.max(relayFee, usualFee * (target <= 1 ? 2 : target <= 6 ? 1 : 0.5));
      return { feePerUnit: String(Math.ceil(rate * 1000)) };
    });
  };
}
