import {
  Address,
  FeeBumpTransaction,
  nativeToScVal,
  SorobanDataBuilder,
  StrKey,
  scValToNative,
  TransactionBuilder,
  xdr,
} from '@stellar/stellar-sdk/base';
import { type StellarEvent, type StellarLedger, StellarRefusal } from '@velto-simulators/chains';
import { Refusal } from '@velto-simulators/loopback';
import { writeAccount, writeContractData, writeTrustline } from './entries';

type Params = {
  keys?: string[];
  transaction?: string;
  hash?: string;
  startLedger?: number;
  filters?: { contractIds?: string[]; topics?: string[][] }[];
  pagination?: { limit?: number; cursor?: string };
};

/** A server looks through so many ledgers for one request. */
const LEDGERS_AT_ONCE = 10_000;
const REMEMBERED_LEDGERS = 120_960;

function readEntry(ledger: StellarLedger, text: string): xdr.LedgerEntryData | undefined {
  const key = xdr.LedgerKey.fromXdr(text, 'base64');
  const accountOf = (id: xdr.PublicKey) => StrKey.encodeEd25519PublicKey(id.ed25519.toBytes());
  if (key.type === 'account') return writeAccount(ledger, accountOf(key.account.accountId));
  if (key.type === 'trustline')
    return writeTrustline(ledger, accountOf(key.trustLine.accountId), key.trustLine);
  if (key.type === 'contractData') return writeContractData(ledger, key.contractData);
  return undefined;
}

function getLedgerEntries(ledger: StellarLedger, { keys = [] }: Params) {
  if (keys.length > 200) throw new Refusal('key count (201) exceeds maximum supported (200)');
  const entries = keys.flatMap((key) => {
    const entry = readEntry(ledger, key);
    return entry
      ? [{ key, xdr: entry.toXdr('base64'), lastModifiedLedgerSeq: ledger.sequence }]
      : [];
  });
  return { entries, latestLedger: ledger.sequence };
}

/** In a filter "*" stands for one topic, and "**" for all that follow. */
const fits = (pattern: readonly string[], topics: readonly string[]): boolean =>
  pattern.every((wanted, index) =>
    wanted === '**' ? true : wanted === '*' ? index < topics.length : wanted === topics[index],
  ) &&
  (pattern.at(-1) === '**' || pattern.length === topics.length);

function getEvents(ledger: StellarLedger, { startLedger = 0, filters = [], pagination }: Params) {
  const { limit = 100, cursor } = pagination ?? {};
  const first = cursor ? Number(BigInt(cursor.split('-')[0] ?? 0) >> 32n) : startLedger;
  const end = Math.min(first + LEDGERS_AT_ONCE, ledger.sequence);
  const write = (event: StellarEvent) => event.topics.map((topic) => topic.toXdr('base64'));
  const found = ledger.events.filter(
    (event) =>
      event.ledger >= first &&
      event.ledger <= end &&
      (!cursor || event.id > cursor) &&
      filters.some(
        ({ contractIds = [], topics = [] }) =>
          contractIds.includes(event.contract) &&
          topics.some((pattern) => fits(pattern, write(event))),
      ),
  );
  const page = found.slice(0, limit);
  const isCut = found.length > limit;
  const last = `${(((BigInt(end) + 1n) << 32n) - 1n).toString().padStart(19, '0')}-4294967295`;
  return {
    events: page.map((event) => ({
      type: 'contract',
      id: event.id,
      contractId: event.contract,
      txHash: event.hash,
      ledger: event.ledger,
      ledgerClosedAt: new Date(event.closedAt * 1000).toISOString(),
      inSuccessfulContractCall: true,
      topic: write(event),
      value: event.value.toXdr('base64'),
    })),
    cursor: isCut ? page.at(-1)?.id : last,
    latestLedger: ledger.sequence,
    oldestLedger: ledger.sequence - REMEMBERED_LEDGERS,
  };
}

/** Gives what a contract answers when it is only asked. */
function callContract(ledger: StellarLedger, call: xdr.InvokeContractArgs): xdr.ScVal | undefined {
  const address = Address.fromScAddress(call.contractAddress).toString();
  const contract = ledger.contracts.get(address);
  const [first, , amount] = call.args.map((arg) => scValToNative(arg));
  const balance = contract?.balances.get(first) ?? 0n;
  switch (contract && call.functionName.toString()) {
    case 'decimals':
      return nativeToScVal(contract?.decimals, { type: 'u32' });
    case 'symbol':
      return nativeToScVal(contract?.symbol, { type: 'string' });
    case 'name':
      return nativeToScVal(contract?.name, { type: 'string' });
    case 'balance':
      return nativeToScVal(balance, { type: 'i128' });
    case 'transfer':
      return balance >= amount ? xdr.ScVal.scvVoid() : undefined;
    default:
      return undefined;
  }
}

const RESOURCE_FEE = 50_000n;

function simulateTransaction(ledger: StellarLedger, { transaction = '' }: Params) {
  const parsed = TransactionBuilder.fromXdr(transaction, ledger.passphrase);
  const envelope = parsed instanceof FeeBumpTransaction ? undefined : parsed.toEnvelope();
  const operation = envelope?.type === 'envelopeTypeTx' ? envelope.v1.tx.operations[0] : undefined;
  const host =
    operation?.body.type === 'invokeHostFunction'
      ? operation.body.invokeHostFunctionOp.hostFunction
      : undefined;
  const call = host?.type === 'hostFunctionTypeInvokeContract' ? host.invokeContract : undefined;
  const result = call && callContract(ledger, call);
  const latestLedger = ledger.sequence;
  if (!call || !result)
    return { error: 'HostError: Error(WasmVm, MissingValue)', latestLedger, events: [] };
  const invocation = new xdr.SorobanAuthorizedInvocation({
    function: xdr.SorobanAuthorizedFunction.sorobanAuthorizedFunctionTypeContractFn(call),
    subInvocations: [],
  });
  const allowed = new xdr.SorobanAuthorizationEntry({
    credentials: xdr.SorobanCredentials.sorobanCredentialsSourceAccount(),
    rootInvocation: invocation,
  });
  const isTransfer = call.functionName.toString() === 'transfer';
  return {
    transactionData: new SorobanDataBuilder().setResourceFee(RESOURCE_FEE).build().toXdr('base64'),
    minResourceFee: RESOURCE_FEE.toString(),
    results: [{ auth: isTransfer ? [allowed.toXdr('base64')] : [], xdr: result.toXdr('base64') }],
    latestLedger,
    events: [],
  };
}

/** For so many ledgers a server says "try again later" to a transaction that it has ("Submit a transaction"). */
const BUSY_LEDGERS = 10;

function sendTransaction(ledger: StellarLedger, { transaction = '' }: Params) {
  const latest = { latestLedger: ledger.sequence, latestLedgerCloseTime: '0' };
  const known = ledger.entries.find(({ envelope }) => envelope === transaction);
  if (ledger.isFull || (known && ledger.sequence - known.ledger < BUSY_LEDGERS))
    return { ...latest, status: 'TRY_AGAIN_LATER', hash: known?.hash ?? '' };
  try {
    return { ...latest, status: 'PENDING', hash: ledger.accept(transaction) };
  } catch (error) {
    if (!(error instanceof StellarRefusal)) throw error;
    return { ...latest, status: 'ERROR', hash: '', errorResultXdr: error.result };
  }
}

function getTransaction(ledger: StellarLedger, { hash }: Params) {
  const entry = ledger.entries.find((one) => one.hash === hash);
  if (!entry) return { status: 'NOT_FOUND', latestLedger: ledger.sequence };
  const { isSuccessful, ledger: sequence, envelope, result } = entry;
  return {
    status: isSuccessful ? 'SUCCESS' : 'FAILED',
    ledger: sequence,
    envelopeXdr: envelope,
    resultXdr: result,
  };
}

const fees = (p70: string) => ({ max: '1000', min: '100', p50: '100', p70, p99: '1000' });

const methods: Record<string, (ledger: StellarLedger, params: Params) => object> = {
  getNetwork: ({ passphrase }) => ({ passphrase, protocolVersion: 23 }),
  getVersionInfo: () => ({ version: '23.0.4', protocolVersion: 23 }),
  getLatestLedger: (ledger) => ({
    id: ledger.hashOf(ledger.sequence),
    sequence: ledger.sequence,
    protocolVersion: 23,
  }),
  getHealth: ({ sequence }) => ({
    status: 'healthy',
    latestLedger: sequence,
    oldestLedger: sequence - REMEMBERED_LEDGERS,
    ledgerRetentionWindow: REMEMBERED_LEDGERS,
  }),
  getFeeStats: ({ sequence }) => ({
    inclusionFee: fees('150'),
    sorobanInclusionFee: fees('210'),
    latestLedger: sequence,
  }),
  getLedgerEntries,
  getEvents,
  simulateTransaction,
  sendTransaction,
  getTransaction,
};

export function answerRpc(ledger: StellarLedger, method: string, params: Params = {}): object {
  const handle = Object.hasOwn(methods, method) ? methods[method] : undefined;
  if (!handle) throw new Refusal('method not found');
  return handle(ledger, params);
}
