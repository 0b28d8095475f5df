// What a server says is somebody else's word. Here it is looked at once, for every kind of backend: the few
// fields on which money depends must be what they should, or the answer counts as none.
import {
  CustomError,
  type LinkAccountInfo,
  type LinkFeeEstimate,
  type LinkRequests,
  type LinkRequestType,
  type LinkServerInfo,
  type LinkTokenInfo,
  type LinkTransaction,
  type LinkUtxo,
} from '@korvel/blockchain-link-types';

/** Names the field that is wrong, or nothing. */
type Check<T> = (answer: T) => string | undefined;

const isText = (value: unknown) => typeof value === 'string' && value !== '';
const isCount = (value: unknown) => Number.isSafeInteger(value) && (value as number) >= 0;
const isAmount = (value: unknown) => typeof value === 'string' && /^\d+$/.test(value);
const isChange = (value: unknown) => typeof value === 'string' && /^-?\d+$/.test(value);
const isNumber = (value: unknown) => typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value);
const isMaybe = (check: (value: unknown) => boolean, value: unknown) =>
  value === undefined || value === null || check(value);

/** The first of the named facts that doesn't hold. */
const findFalse = (facts: Record<string, boolean>) =>
  Object.keys(facts).find((name) => !facts[name]);

function checkEach<T>(list: readonly T[] | undefined, name: string, check: Check<T>) {
  if (list === undefined) return undefined;
  if (!Array.isArray(list)) return name;
  for (const [index, item] of list.entries()) {
    const field = check(item);
    if (field) return `${name} ${index}: ${field}`;
  }
  return undefined;
}

const checkServer: Check<LinkServerInfo> = ({ name, blockHeight, decimals }) =>
  findFalse({
    name: isText(name),
    blockHeight: isCount(blockHeight),
    decimals: isCount(decimals),
  });

const checkTransaction: Check<LinkTransaction> = (transaction) => {
  const { txid, amount, fee, blockHeight, blockTime, targets, details } = transaction;
  return findFalse({
    txid: isText(txid),
    amount: isChange(amount),
    fee: isChange(fee),
    blockHeight: isMaybe(Number.isSafeInteger, blockHeight),
    blockTime: isMaybe(Number.isFinite, blockTime),
    targets: targets.every((target) => isMaybe(isNumber, target.amount)),
    details: Array.isArray(details.vin) && Array.isArray(details.vout),
  });
};

const checkToken: Check<LinkTokenInfo> = ({ contract, decimals, balance }) =>
  findFalse({
    contract: isText(contract),
    decimals: isCount(decimals),
    balance: isMaybe(isNumber, balance),
  });

const checkAccount: Check<LinkAccountInfo> = (account) => {
  const { descriptor, balance, availableBalance, history, addresses, tokens } = account;
  const address: Check<{ address: string; path: string; transfers: number }> = (one) =>
    findFalse({
      address: isText(one.address),
      path: isText(one.path),
      transfers: isCount(one.transfers),
    });
  return (
    findFalse({
      descriptor: isText(descriptor),
      balance: isAmount(balance),
      // A payment on its way may be counted twice for a moment.
      availableBalance: isChange(availableBalance),
      // -1: not searched yet.
      total: history.total === -1 || isCount(history.total),
      unconfirmed: isCount(history.unconfirmed),
    }) ??
    checkEach(tokens, 'token', checkToken) ??
    checkEach(addresses?.used, 'used address', address) ??
    checkEach(addresses?.unused, 'unused address', address) ??
    checkEach(addresses?.change, 'change address', address) ??
    checkEach(history.transactions, 'transaction', checkTransaction)
  );
};

const checkUtxo: Check<LinkUtxo> = ({ txid, vout, amount, blockHeight }) =>
  findFalse({
    txid: isText(txid),
    vout: isCount(vout),
    amount: isAmount(amount),
    blockHeight: Number.isSafeInteger(blockHeight),
  });

const checkEstimate: Check<LinkFeeEstimate> = ({ feePerUnit, feeLimit, feePerTx }) =>
  findFalse({
    feePerUnit: isNumber(feePerUnit),
    feeLimit: isMaybe(isNumber, feeLimit),
    feePerTx: isMaybe(isNumber, feePerTx),
  });

const isList = (value: unknown) => (Array.isArray(value) ? undefined : 'list');

const checks: { [Name in LinkRequestType]?: Check<LinkRequests[Name]['answer']> } = {
  GET_INFO: checkServer,
  GET_ACCOUNT_INFO: checkAccount,
  GET_ACCOUNT_UTXO: (utxos) => isList(utxos) ?? checkEach(utxos, 'output', checkUtxo),
  GET_TRANSACTION: checkTransaction,
  GET_TRANSACTION_HEX: (hex) => (/^(0x)?([\da-f]{2})+$/i.test(hex) ? undefined : 'hex'),
  ESTIMATE_FEE: (levels) => isList(levels) ?? checkEach(levels, 'estimate', checkEstimate),
  PUSH_TRANSACTION: (txid) => (isText(txid) ? undefined : 'txid'),
};

/** Throws "invalid_answer" for what can't be the answer to such a question. */
export function checkAnswer(name: LinkRequestType, answer: unknown): void {
  const check = checks[name] as Check<unknown> | undefined;
  let fault: string | undefined;
  try {
    fault = check?.(answer);
  } catch (error) {
    fault = (error as Error).message;
  }
  if (fault)
    throw new CustomError('invalid_answer', `The backend answered with nonsense: ${fault}`);
}
