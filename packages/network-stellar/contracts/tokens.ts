// What an account holds of tokens that live in contracts (SEP-41).
import { arrayChunk, scheduleAction } from '@korvel/utils';
import { Address, Networks, type xdr } from '@stellar/stellar-sdk/base';
import { decodeEntryData, tryScValToNative } from '../ledgerEntries';
import type { StellarRpc } from '../rpc';
import { buildBalanceKey, buildInstanceKey } from './keys';
import {
  type ContractTokenMetadata,
  findMetadata,
  getContractTokenMetadata,
  keepMetadata,
  simulateCall,
  toMetadata,
} from './metadata';
import { readAmount } from './transfers';

export type Sep41Token = {
  contract: string;
  balance: string;
  decimals: number;
  symbol?: string;
  name?: string;
};
export type Sep41ReadResult = { tokens: Sep41Token[]; unreadable: string[] };

/** Milliseconds for all of them. */
const BUDGET = 10_000;
const ENTRIES_BUDGET = 5000;
const READERS = 4;
const KEYS_AT_ONCE = 100;

type Entry = { balance?: string; metadata?: ContractTokenMetadata };

/** The record under the key "METADATA" of the contract's own storage. */
function readInstance(instance: xdr.ScVal): ContractTokenMetadata | undefined {
  if (instance.type !== 'scvContractInstance') return undefined;
  const found = instance.instance.storage?.find(
    ({ key }) => key.type === 'scvSymbol' && key.sym.toString() === 'METADATA',
  );
  const value = found && tryScValToNative(found.val);
  if (typeof value !== 'object' || value === null) return undefined;
  const { decimal, symbol, name } = value as Record<string, unknown>;
  return toMetadata(decimal, symbol, name);
}

const attempt = <T>(work: () => T): T | undefined => {
  try {
    return work();
  } catch {
    return undefined;
  }
};

async function readEntries(
  server: StellarRpc,
  account: string,
  contracts: readonly { contract: string; isNew: boolean }[],
): Promise<Map<string, Entry>> {
  const entries = new Map<string, Entry>();
  const keys = contracts.flatMap(
    ({ contract, isNew }) =>
      attempt(() =>
        [...(isNew ? [buildInstanceKey(contract)] : []), buildBalanceKey(contract, account)].map(
          (key) => key.toXdr('base64'),
        ),
      ) ?? [],
  );
  if (!keys.length) return entries;
  const answers = await scheduleAction(
    () =>
      Promise.all(
        arrayChunk(keys, KEYS_AT_ONCE).map((some) =>
          server.call('getLedgerEntries', { keys: some }).catch(() => undefined),
        ),
      ),
    { timeout: ENTRIES_BUDGET },
  ).catch(() => []);
  for (const { xdr: text } of answers.flatMap((answer) => answer?.entries ?? [])) {
    const entry = attempt(() => decodeEntryData(text));
    if (entry?.type !== 'contractData') continue;
    const { contract: address, key, val } = entry.contractData;
    const contract = Address.fromScAddress(address).toString();
    const known = entries.get(contract);
    entries.set(contract, {
      ...known,
      ...(key.type === 'scvLedgerKeyContractInstance'
        ? { metadata: readInstance(val) }
        : { balance: readAmount(tryScValToNative(val)) }),
    });
  }
  return entries;
}

/** Asks the contract itself. Nothing when it is no token, or none that this account can hold. */
async function readToken(
  server: StellarRpc,
  { account, contract, passphrase }: { account: string; contract: string; passphrase: string },
): Promise<Sep41Token | undefined> {
  const own = new Address(account).toScVal();
  const [balance, { decimals, ...metadata }] = await Promise.all([
    simulateCall(server, contract, passphrase, 'balance', own),
    getContractTokenMetadata(server, contract, passphrase),
  ]);
  const amount = readAmount(balance);
  if (amount === undefined || decimals === undefined) return undefined;
  return { contract, balance: amount, decimals, ...metadata };
}

export async function readSep41Tokens(
  server: StellarRpc,
  account: string,
  contracts: readonly string[],
  passphrase: string = Networks.PUBLIC,
): Promise<Sep41ReadResult> {
  const end = Date.now() + BUDGET;
  const withinBudget = <T>(work: () => Promise<T>): Promise<T> => {
    const timeout = Math.max(0, end - Date.now());
    if (!timeout) return Promise.reject(new Error('No time left'));
    return scheduleAction(work, { timeout });
  };
  const cached = new Map(
    contracts.map((contract) => [contract, findMetadata(contract, passphrase)] as const),
  );
  const entries = await readEntries(
    server,
    account,
    contracts.map((contract) => ({ contract, isNew: !cached.get(contract) })),
  );
  for (const [contract, { metadata }] of entries)
    if (metadata?.decimals !== undefined) keepMetadata(contract, passphrase, metadata);

  const results = new Map<string, Sep41Token | 'absent' | 'unreadable'>();
  await Promise.all(
    contracts.map(async (contract) => {
      const { balance, metadata } = entries.get(contract) ?? {};
      const known = cached.get(contract);
      const { decimals, ...rest } =
        metadata ?? (known && (await withinBudget(() => known).catch(() => undefined))) ?? {};
      if (balance !== undefined && decimals !== undefined)
        results.set(contract, { contract, balance, decimals, ...rest });
    }),
  );

  const queue = contracts.filter((contract) => !results.has(contract));
  const readNext = async (): Promise<void> => {
    for (let contract = queue.shift(); contract !== undefined; contract = queue.shift()) {
      const one = { account, contract, passphrase };
      const found = await withinBudget(() => readToken(server, one)).then(
        (token) => token ?? ('absent' as const),
        () => 'unreadable' as const,
      );
      results.set(contract, found);
    }
  };
  await Promise.all(Array.from({ length: Math.min(READERS, queue.length) }, readNext));

  const found = contracts.map((contract) => ({ contract, result: results.get(contract) }));
  return {
    tokens: found.flatMap(({ result }) => (typeof result === 'object' ? result : [])),
    unreadable: found.flatMap(({ contract, result }) => (result === 'unreadable' ? contract : [])),
  };
}
