import {
  BaseAddress,
  Bip32PublicKey,
  Credential,
  RewardAddress,
} from '@emurgo/cardano-serialization-lib-nodejs';
import type {
  LinkAccountRequest,
  LinkAddress,
  LinkBalanceHistoryPoint,
} from '@korvel/blockchain-link-types';
import {
  type CardanoChain,
  type CardanoEntry,
  type CardanoOutput,
  getFingerprint,
  LOVELACE,
  slotAt,
} from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';

const MAINNET = 1;
const GAP = 20;
const ROLES = { receive: 0, change: 1, stake: 2 } as const;

type Account = {
  stakeAddress: string;
  receive: LinkAddress[];
  change: LinkAddress[];
  /** Each address has the path at which it stands. */
  paths: Map<string, string>;
};

type HistoryRequest = { descriptor: string; from?: number; to?: number; groupBy?: number };

const sum = (outputs: readonly CardanoOutput[], unit = LOVELACE) =>
  outputs.reduce((total, { assets }) => total + (assets.get(unit) ?? 0n), 0n);

/** This index answers questions about accounts out of the ledger. */
export class CardanoIndex {
  private readonly keys = new Map<string, { stakeAddress: string; addresses: string[][] }>();

  constructor(readonly chain: CardanoChain) {}

  private get ledger() {
    return this.chain.ledger;
  }

  private keysOf(descriptor: string) {
    const known = this.keys.get(descriptor);
    if (known) return known;
    const made = { stakeAddress: this.derive(descriptor, ROLES.stake, 0), addresses: [[], []] };
    this.keys.set(descriptor, made);
    return made;
  }

  private derive(descriptor: string, role: number, index: number): string {
    const credentialOf = (one: number, place: number) =>
      Credential.from_keyhash(
        Bip32PublicKey.from_hex(descriptor).derive(one).derive(place).to_raw_key().hash(),
      );
    const stake = credentialOf(ROLES.stake, 0);
    const address =
      role === ROLES.stake
        ? RewardAddress.new(MAINNET, stake)
        : BaseAddress.new(MAINNET, credentialOf(role, index), stake);
    return address.to_address().to_bech32();
  }

  /** Lists addresses up to a run of unused ones. */
  private search(descriptor: string, role: 0 | 1): LinkAddress[] {
    const { addresses } = this.keysOf(descriptor);
    const derived = addresses[role] as string[];
    const found: LinkAddress[] = [];
    for (let unused = 0; unused < GAP; ) {
      const index = found.length;
      derived[index] ??= this.derive(descriptor, role, index);
      const address = derived[index] as string;
      const history = this.ledger.historyOf(new Set([address]));
      unused = history.length ? 0 : unused + 1;
      const own = (outputs: CardanoOutput[]) =>
        sum(outputs.filter((output) => output.address === address));
      found.push({
        address,
        // A public key doesn't tell which account it is of, so the number stays open.
        path: `m/1852'/1815'/i'/${role}/${index}`,
        transfers: history.length,
        received: history.reduce((total, { outputs }) => total + own(outputs), 0n).toString(),
        sent: history.reduce((total, { inputs }) => total + own(inputs), 0n).toString(),
      });
    }
    return found;
  }

  private read(descriptor: string): Account {
    if (!/^[\da-f]{128}$/.test(descriptor)) throw new Refusal('Invalid bech32 public key');
    const receive = this.search(descriptor, ROLES.receive);
    const change = this.search(descriptor, ROLES.change);
    const paths = new Map([...receive, ...change].map(({ address, path }) => [address, path]));
    return { stakeAddress: this.keysOf(descriptor).stakeAddress, receive, change, paths };
  }

  private historyOf({ paths, stakeAddress }: Account): CardanoEntry[] {
    return this.ledger.historyOf(new Set([...paths.keys(), stakeAddress]));
  }

  /** These coins were paid to the account in a block, and spent by no other one. */
  private coinsOf(account: Account): (CardanoOutput & { height: number })[] {
    const history = this.historyOf(account);
    const spent = new Set(
      history.flatMap(({ inputs }) => inputs.map(({ txid, index }) => `${txid}#${index}`)),
    );
    return history.flatMap(({ outputs, height }) =>
      outputs
        .filter(
          ({ txid, index, address }) =>
            account.paths.has(address) && !spent.has(`${txid}#${index}`),
        )
        .map((output) => ({ ...output, height })),
    );
  }

  private describeAsset = ([unit, quantity]: [string, bigint]) => {
    const { name = null, ticker = null, decimals = 0 } = this.chain.tokens.get(unit) ?? {};
    const asset = { unit, quantity: quantity.toString(), decimals };
    return unit === LOVELACE
      ? { ...asset, decimals: 6 }
      : { ...asset, name, ticker, fingerprint: getFingerprint(unit) };
  };

  describeTransaction(entry: CardanoEntry) {
    const block = this.ledger.blocks.find(({ height }) => height === entry.height);
    return {
      hash: entry.txid,
      block: block?.hash,
      block_height: entry.height,
      block_time: entry.time,
      slot: slotAt(entry.time),
      fees: entry.fee.toString(),
      deposit: entry.deposit.toString(),
      size: entry.size,
      withdrawal_count: entry.withdrawals.length,
      delegation_count: entry.changes.filter(({ pool }) => pool).length,
      stake_cert_count: entry.changes.filter(({ isRegistered }) => isRegistered !== undefined)
        .length,
      valid_contract: true,
    };
  }

  describeFor(entry: CardanoEntry, address: string) {
    const describe = (output: CardanoOutput) => ({
      address: output.address,
      output_index: output.index,
      tx_hash: output.txid,
      amount: [...output.assets].map(this.describeAsset),
      collateral: false,
      reference: false,
    });
    return {
      address,
      txData: this.describeTransaction(entry),
      txUtxos: { inputs: entry.inputs.map(describe), outputs: entry.outputs.map(describe) },
    };
  }

  getAccountInfo = ({ descriptor, details, page = 1, pageSize = 25 }: LinkAccountRequest) => {
    const account = this.read(descriptor);
    const { receive, change, paths, stakeAddress } = account;
    const coins = this.coinsOf(account);
    const history = this.historyOf(account);
    const units = new Set(coins.flatMap(({ assets }) => [...assets.keys()]));
    units.delete(LOVELACE);
    const balance = sum(coins).toString();
    const stake = this.ledger.stakeOf(stakeAddress);
    const concerned = ({ inputs, outputs }: CardanoEntry) =>
      [...outputs, ...inputs].find(({ address }) => paths.has(address))?.address ?? descriptor;
    return {
      descriptor,
      empty: !history.length,
      balance,
      availableBalance: balance,
      history: {
        total: history.length,
        unconfirmed: 0,
        ...(details === 'txs' && {
          transactions: history
            .slice((page - 1) * pageSize, page * pageSize)
            .map((entry) => this.describeFor(entry, concerned(entry))),
        }),
      },
      page: { index: page, size: pageSize, total: Math.ceil(history.length / pageSize) },
      misc: {
        staking: {
          address: stakeAddress,
          isActive: stake.isRegistered && stake.pool !== null,
          rewards: stake.rewards.toString(),
          poolId: stake.pool,
          drep: stake.drep && {
            drep_id: stake.drep,
            hex: '',
            amount: '0',
            active: true,
            active_epoch: null,
            has_script: false,
          },
        },
      },
      ...(details !== 'basic' && {
        tokens: [...units].map((unit) => this.describeAsset([unit, sum(coins, unit)])),
        addresses: {
          used: receive.filter(({ transfers }) => transfers),
          unused: receive.filter(({ transfers }) => !transfers),
          change,
        },
      }),
    };
  };

  getAccountUtxo = ({ descriptor }: { descriptor: string }) => {
    const account = this.read(descriptor);
    return this.coinsOf(account).map(({ txid, index, address, assets, height, scriptSize }) => ({
      address,
      path: account.paths.get(address),
      utxoData: {
        tx_hash: txid,
        output_index: index,
        amount: [...assets].map(([unit, quantity]) => ({ unit, quantity: quantity.toString() })),
        // The real service names the script by its hash: here its size will do.
        reference_script_hash: scriptSize ? scriptSize.toString(16).padStart(56, '0') : null,
      },
      blockInfo: { height, confirmations: this.ledger.tip.height - height + 1 },
    }));
  };

  getBalanceHistory = (request: HistoryRequest): LinkBalanceHistoryPoint[] => {
    const { descriptor, from = 0, to = Number.POSITIVE_INFINITY, groupBy = 3600 } = request;
    const account = this.read(descriptor);
    const own = (outputs: CardanoOutput[]) =>
      sum(outputs.filter(({ address }) => account.paths.has(address)));
    const groups = new Map<number, CardanoEntry[]>();
    for (const entry of this.historyOf(account).reverse()) {
      if (entry.time < from || entry.time > to) continue;
      const start = Math.floor(entry.time / groupBy) * groupBy;
      groups.set(start, [...(groups.get(start) ?? []), entry]);
    }
    return [...groups].map(([time, entries]) => {
      const add = (pick: (entry: CardanoEntry) => bigint) =>
        entries.reduce((total, entry) => total + pick(entry), 0n).toString();
      return {
        time,
        txs: entries.length,
        received: add(({ outputs }) => own(outputs)),
        sent: add(({ inputs }) => own(inputs)),
        sentToSelf: add(({ inputs, outputs }) => (own(inputs) ? own(outputs) : 0n)),
      };
    });
  };
}
