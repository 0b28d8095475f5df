// For proofs alone: accounts, transactions and forms with nothing in them but what a test is about.
import type { LinkAddress } from '@korvel/blockchain-link-types';
import { asStaticSessionId } from '@korvel/connect';
import { getNetwork } from '@velto-common/wallet-config';
import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type {
  Account,
  AccountTransaction,
  FormState,
  KorvelDevice,
  PaymentOutput,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { createAccountKey } from './accounts/accounts';
import { substituteBip43Path } from './accounts/accountTypes';
import { formatNetworkAmount } from './amounts/amounts';
import { getAccountSpecific } from './backendAnswers/accountUpdates';

const WALLET = asStaticSessionId('wallet@device:1');

export const createAddress = (address: string, path: string, transfers = 0): LinkAddress => ({
  address,
  path,
  transfers,
  balance: '0',
  sent: '0',
  received: '0',
});

/** An empty account of the network; `balance` is what it holds in the smallest unit. */
export function createAccount(
  symbol: NetworkSymbol,
  overrides: { [Field in keyof Account]?: unknown } & { stellarCursor?: unknown } = {},
): Account {
  const { networkType, bip43Path } = getNetwork(symbol);
  const { index = 0, balance = '0', availableBalance = balance } = overrides as Partial<Account>;
  const account = {
    deviceState: WALLET,
    descriptor: `descriptor${index}`,
    symbol,
    accountType: 'normal',
    index,
    path: substituteBip43Path(bip43Path, index),
    visible: true,
    empty: balance === '0',
    balance,
    availableBalance,
    formattedBalance: formatNetworkAmount(availableBalance, symbol),
    history: { total: 0, unconfirmed: 0 },
    ...getAccountSpecific({ accountInfo: {}, networkType }),
    ...overrides,
  } as Account;
  const key = createAccountKey({
    accountDescriptor: account.descriptor,
    networkSymbol: symbol,
    deviceStaticSessionId: account.deviceState,
  });
  return { ...account, key };
}

/** A transaction that the account received; without a height it is pending. */
export function createTransaction(
  account: Account,
  overrides: Partial<AccountTransaction> = {},
): AccountTransaction {
  const { descriptor, deviceState, symbol } = account;
  return {
    descriptor,
    deviceState,
    symbol,
    type: 'recv',
    txid: 'txid',
    blockTime: 1_700_000_000,
    amount: '0',
    fee: '0',
    targets: [],
    tokens: [],
    internalTransfers: [],
    ...overrides,
    details: {
      vin: [],
      vout: [],
      size: 0,
      totalInput: '0',
      totalOutput: '0',
      ...overrides.details,
    },
  };
}

/** The details of a transaction that the account has signed. */
export const signedBy = (
  { descriptor }: Pick<Account, 'descriptor'>,
  spent: { txid: string; vout?: number }[] = [{ txid: 'earlier' }],
): AccountTransaction['details'] => ({
  vin: spent.map((input, n) => ({
    ...input,
    n,
    addresses: [descriptor],
    isAddress: true,
    isAccountOwned: true,
  })),
  vout: [],
  size: 0,
  totalInput: '0',
  totalOutput: '0',
});

export const createForm = (
  outputs: Partial<PaymentOutput>[],
  overrides: Partial<FormState> = {},
): FormState => ({
  ...DEFAULT_VALUES,
  outputs: outputs.map((output) => ({ ...DEFAULT_PAYMENT, ...output })),
  ...overrides,
});

export const createFinalTransaction = (
  overrides: Partial<PrecomposedTransactionFinal>,
): PrecomposedTransactionFinal =>
  ({
    type: 'final',
    fee: '0',
    totalSpent: '0',
    feePerByte: '1',
    bytes: 0,
    inputs: [],
    outputs: [],
    outputsPermutation: [0],
    ...overrides,
  }) as PrecomposedTransactionFinal;

/** An acquired device that lacks nothing, with the given firmware. */
export const createDevice = (
  version: [major: number, minor: number, patch: number] = [2, 99, 0],
  unavailableCapabilities: Record<string, string> = {},
): KorvelDevice => {
  const [major_version, minor_version, patch_version] = version;
  return {
    type: 'acquired',
    features: { major_version, minor_version, patch_version },
    unavailableCapabilities,
    connected: true,
    available: true,
  } as KorvelDevice;
};
