import type { LinkUtxo } from '@korvel/blockchain-link-types';
import { BigNumber, isNotNullOrUndefined } from '@korvel/utils';
import type {
  AccountTransaction,
  AmountInUnits,
  BaseCurrencyAmount,
  ChainedTransactions,
  HistoricFiatRates,
  TransactionsByAccountKey,
  TransactionTarget,
} from '@velto-common/wallet-types';
import { convertAmountSubunitsToUnits, formatNetworkAmount } from '../amounts/amounts';
import { asBaseCurrencyAmount, getFiatRateKey, getHistoricRate } from '../fiat/fiat';

type Confirmable = Partial<Pick<AccountTransaction, 'blockHeight' | 'solanaSpecific'>>;

export const isPending = (transaction?: Confirmable | null): boolean =>
  isNotNullOrUndefined(transaction) &&
  // Solana confirms long before a block is final, and then the transaction has no height yet.
  transaction.solanaSpecific?.status !== 'confirmed' &&
  !((transaction.blockHeight ?? 0) > 0);

/** The account itself sent it. */
export const isSignedByAccount = ({
  details,
  descriptor,
}: Pick<AccountTransaction, 'details' | 'descriptor'>): boolean =>
  details.vin.some(
    ({ isAccountOwned, addresses }) =>
      isAccountOwned ||
      addresses?.some((address) => address.toLowerCase() === descriptor.toLowerCase()),
  );

type CardanoAmounts = { subtype?: string; deposit?: string; withdrawal?: string };

export function getCardanoStakingAmount({
  subtype,
  deposit = '0',
  withdrawal = '0',
}: CardanoAmounts): string {
  switch (subtype) {
    case 'withdrawal':
      return withdrawal;
    case 'stake_deregistration':
      return new BigNumber(deposit).plus(withdrawal).toFixed();
    case 'stake_registration':
    case 'stake_delegation':
      return deposit;
    default:
      return '0';
  }
}

/** The account paid the fee, on top of what the transaction moved. */
export const isTxFeePaid = ({
  type,
  details,
  descriptor,
  solanaSpecific,
  stellarSpecific,
  cardanoSpecific,
}: AccountTransaction): boolean =>
  (type !== 'joint' && details.vin.some(({ isOwn, isAccountOwned }) => isOwn || isAccountOwned)) ||
  (solanaSpecific !== undefined && type === 'sent') ||
  (stellarSpecific?.feeSource !== undefined && stellarSpecific.feeSource === descriptor) ||
  (cardanoSpecific !== undefined && type !== 'recv');

const signOf = (type: string) => (type === 'sent' ? -1 : type === 'recv' ? 1 : 0);

/** What a transaction changed for the account in its network's own coin, in whole coins. */
function getNetChange(transaction: AccountTransaction, { withAmount = true } = {}): BigNumber {
  const { type, symbol, amount, fee, cardanoSpecific, internalTransfers } = transaction;
  const units = (value: string) => new BigNumber(formatNetworkAmount(value || '0', symbol));
  let change = new BigNumber(0);
  // A payment may take rewards out or end a stake along with it. The amount leaves both out.
  if (type === 'self' || type === 'sent') {
    const { subtype, deposit, withdrawal } = cardanoSpecific ?? {};
    if (withdrawal) change = change.plus(units(withdrawal));
    if (deposit)
      change =
        subtype === 'stake_deregistration'
          ? change.plus(units(deposit))
          : change.minus(units(deposit));
  }
  if (withAmount) {
    if (type === 'sent') change = change.minus(units(amount));
    if (type === 'recv' || type === 'joint') change = change.plus(units(amount));
  }
  if (isTxFeePaid(transaction)) change = change.minus(units(fee));
  for (const transfer of internalTransfers)
    change = change.plus(units(transfer.amount).times(signOf(transfer.type)));
  return change;
}

/** What a list of transactions adds up to, in whole coins. Tokens aren't counted. */
export const sumTransactions = (transactions: readonly AccountTransaction[]): BigNumber =>
  transactions.reduce((sum, transaction) => sum.plus(getNetChange(transaction)), new BigNumber(0));

/** The same in the base currency, tokens included, each part at the rate of its transaction's hour. */
export function sumTransactionsFiat(
  transactions: readonly AccountTransaction[],
  baseCurrency: string,
  rates?: HistoricFiatRates,
): BaseCurrencyAmount {
  let sum = new BigNumber(0);
  for (const transaction of transactions) {
    const { symbol, blockTime, tokens } = transaction;
    const rateOf = (contract?: string) =>
      getHistoricRate(rates, getFiatRateKey(symbol, baseCurrency, contract), blockTime);
    // With token transfers the amount is that of the call, and the tokens are what was moved.
    const coins = getNetChange(transaction, { withAmount: tokens.length === 0 });
    sum = sum.plus(coins.times(rateOf()));
    for (const { type, amount, decimals, contract } of tokens) {
      const units = convertAmountSubunitsToUnits(amount || '0', decimals);
      sum = sum.plus(new BigNumber(units).times(signOf(type)).times(rateOf(contract)));
    }
  }
  return asBaseCurrencyAmount(sum);
}

export const findTransactions = (
  txid: string,
  transactionsByAccountKey: TransactionsByAccountKey,
): { key: string; tx: AccountTransaction }[] =>
  Object.entries(transactionsByAccountKey).flatMap(([key, transactions]) => {
    const tx = transactions.find((transaction) => transaction?.txid === txid);
    return tx ? [{ key, tx }] : [];
  });

/** Pending transactions that spend an output of the given one, or of each other in turn. */
export function findChainedTransactions(
  descriptor: string,
  txid: string,
  transactionsByAccountKey: TransactionsByAccountKey,
): ChainedTransactions | undefined {
  const own = new Map<string, AccountTransaction>();
  const others = new Map<string, AccountTransaction>();

  const search = (spentTxid: string) => {
    for (const transactions of Object.values(transactionsByAccountKey)) {
      const found: string[] = [];
      const [knownOwn, knownOthers] = [new Set(own.keys()), new Set(others.keys())];
      transactions.filter(isNotNullOrUndefined).forEach((transaction) => {
        const { txid: id, details } = transaction;
        if (!isPending(transaction) || !details.vin.some((input) => input.txid === spentTxid))
          return;
        if (transaction.descriptor !== descriptor || knownOwn.has(id)) {
          if (knownOwn.has(id) || knownOthers.has(id)) return;
          others.set(id, transaction);
        } else {
          others.delete(id);
          own.set(id, transaction);
        }
        found.push(id);
      });
      found.forEach(search);
    }
  };
  search(txid);
  return own.size || others.size
    ? { own: [...own.values()], others: [...others.values()] }
    : undefined;
}

/** What the account gave and what it got in one transaction: a trade, not a payment. */
export function isSwapTransaction({
  tokens,
  internalTransfers,
  targets,
  cardanoSpecific,
}: Pick<
  AccountTransaction,
  'tokens' | 'internalTransfers' | 'targets' | 'cardanoSpecific'
>): boolean {
  const hasTwoSides =
    tokens.length === 2 ||
    (tokens.length === 1 && (internalTransfers.length === 1 || targets.length === 1));
  if (!hasTwoSides || cardanoSpecific) return false;
  const transfers = [...tokens, ...internalTransfers];
  const isSending = targets.length > 0 || transfers.some(({ type }) => type === 'sent');
  return isSending && transfers.some(({ type }) => type === 'recv');
}

const positive = (amount: string | undefined): BigNumber | null => {
  const value = new BigNumber(amount || 0);
  return value.gt(0) ? value : null;
};

/** What a target shows as its amount, in the smallest unit. */
export function getTargetAmountRaw(
  target: TransactionTarget | undefined,
  { type, amount, targets }: Pick<AccountTransaction, 'type' | 'amount' | 'targets'>,
): BigNumber | null {
  if (!target) return positive(amount);
  const isOwn = (type === 'sent' || type === 'self') && target.isAccountTarget === true;
  const ownAmount = positive(target.amount);
  if (!isOwn && ownAmount) return ownAmount;
  // Change has no amount of its own, unless all of the transaction went back to the account: then
  // the first target shows the whole.
  const isFirstOfOwnTargets =
    targets.every(({ isAccountTarget }) => isAccountTarget) && targets[0]?.n === target.n;
  return isFirstOfOwnTargets ? positive(amount) : null;
}

export function getTargetAmount(
  target: TransactionTarget | undefined,
  transaction: AccountTransaction,
): AmountInUnits | undefined {
  const amount = getTargetAmountRaw(target, transaction);
  return amount ? formatNetworkAmount(amount, transaction.symbol) : undefined;
}

/** The sign of a transaction's amount, where its type tells one. */
export function getTxOperation(
  type: AccountTransaction['type'],
): 'negative' | 'positive' | undefined {
  if (type === 'sent' || type === 'self') return 'negative';
  return type === 'recv' || type === 'joint' ? 'positive' : undefined;
}

type Outpoint = Pick<LinkUtxo, 'txid' | 'vout'>;

export const getUtxoOutpoint = ({ txid, vout }: Outpoint): string => `${txid}:${vout}`;
