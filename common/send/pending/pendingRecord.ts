import type {
  Account,
  AccountTransaction,
  TokenTransfer,
  TransactionTarget,
} from '@velto-common/wallet-types';

type Payment = {
  txid: string;
  amount: string;
  fee: string;
  /** Where coins go; a token names its recipient itself. */
  target?: { addresses: string[]; amount: string };
} & Partial<AccountTransaction>;

const MILLISECONDS = 1000;

/** What has left the account a moment ago, as its backend will tell it. */
export function createPendingRecord(
  account: Account,
  { target, ...payment }: Payment,
): AccountTransaction {
  const { descriptor, deviceState, symbol } = account;
  const place = { n: 0, isAddress: true };
  const targets: TransactionTarget[] = target ? [{ ...place, ...target }] : [];
  const outputs = target ? [{ ...place, addresses: target.addresses, value: target.amount }] : [];
  return {
    descriptor,
    deviceState,
    symbol,
    type: 'sent',
    blockTime: Math.floor(Date.now() / MILLISECONDS),
    targets,
    tokens: [],
    internalTransfers: [],
    ...payment,
    details: {
      vin: [{ ...place, addresses: [descriptor], isOwn: true, isAccountOwned: true }],
      vout: outputs,
      size: 0,
      totalInput: '0',
      totalOutput: target?.amount ?? '0',
      ...payment.details,
    },
  };
}

type SentToken = Pick<TokenTransfer, 'contract' | 'decimals' | 'standard'> &
  Partial<Pick<TokenTransfer, 'name' | 'symbol' | 'multiTokenValues'>>;

export const createTokenTransfer = (
  { descriptor }: Account,
  { standard, contract, name, symbol, decimals, multiTokenValues }: SentToken,
  { to, amount }: Pick<TokenTransfer, 'to' | 'amount'>,
): TokenTransfer => ({
  type: 'sent',
  standard,
  amount,
  from: descriptor,
  to,
  contract,
  name,
  symbol,
  decimals,
  ...(multiTokenValues && { multiTokenValues }),
});
