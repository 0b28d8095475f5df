// Payments on the other chains, each as its backend will tell it.
import type { LinkSolanaSpecific } from '@korvel/blockchain-link-types';
import { SOLANA_BLOCKHASH_VALIDITY_BLOCKS } from '@korvel/solana/constants';
import { BigNumber } from '@korvel/utils';
import { selectBlockchainHeightBySymbol } from '@velto-common/backends';
import { selectRawNetworkFeeInfo } from '@velto-common/fees';
import { createThunk, type RootState } from '@velto-common/redux-utils';
import { transactionsActions } from '@velto-common/transactions';
import type {
  Account,
  AccountTransaction,
  FinalTransaction,
  InternalTransfer,
  StakeType,
  TokenTransfer,
} from '@velto-common/wallet-types';
import { getCommandType } from '../commands';
import { RIPPLE_VALID_FOR } from '../constants';
import { createPendingRecord, createTokenTransfer } from './pendingRecord';

/** In seconds: after that the network takes the transaction no more. */
const TRON_PENDING_LIFETIME = 60;
const SOLANA_PENDING_LIFETIME = 90;
const SOLANA_BLOCK_TIME = 0.4;
/** In blocks, some 15 minutes. */
const STELLAR_PENDING_LIFETIME = 180;
/** In blocks: a payment names the last slot that may hold it, two hours from now. */
const CARDANO_PENDING_LIFETIME = 360;

type Sent = { txid: string; account: Account };
type Payment = Sent & {
  amount: string;
  fee: string;
  type: AccountTransaction['type'];
  tokens?: TokenTransfer[];
};
type Composed = Sent & { precomposedTransaction: FinalTransaction };

const heightOf = (state: RootState, { symbol }: Account) =>
  selectBlockchainHeightBySymbol(state, symbol) ?? 0;

const add = (account: Account, transaction: AccountTransaction) =>
  transactionsActions.addTransaction({ transactions: [transaction], account });

/** Where a payment goes, and what of it the history shows as coins and what as a token. */
function readPayment({ account, precomposedTransaction }: Composed) {
  const { outputs, token, fee } = precomposedTransaction;
  const to = outputs[0]?.address;
  const sent = String(outputs[0]?.amount ?? '0');
  const tokens = token && to ? [createTokenTransfer(account, token, { to, amount: sent })] : [];
  return { to, sent, fee, tokens, amount: token ? '0' : sent };
}

export const addFakePendingTronTxThunk = createThunk(
  getCommandType('addFakePendingTronTxThunk'),
  (
    {
      account,
      ...payment
    }: Payment & {
      target?: { addresses: string[]; amount: string };
      tronSpecific?: AccountTransaction['tronSpecific'];
    },
    { dispatch, getState },
  ) => {
    if (account.networkType !== 'tron') return;
    const { blockTime } = selectRawNetworkFeeInfo(getState(), account.symbol) ?? {};
    const deadline =
      blockTime && heightOf(getState(), account) + Math.ceil(TRON_PENDING_LIFETIME / blockTime);
    dispatch(
      add(account, createPendingRecord(account, { ...payment, ...(deadline && { deadline }) })),
    );
  },
);

export const addFakePendingTronSendTxThunk = createThunk(
  getCommandType('addFakePendingTronSendTxThunk'),
  async (composed: Composed, { dispatch }) => {
    const { to, fee, tokens, amount } = readPayment(composed);
    const { account, txid } = composed;
    const target = to && !tokens.length ? { addresses: [to], amount } : undefined;
    await dispatch(
      addFakePendingTronTxThunk({ txid, account, amount, fee, type: 'sent', target, tokens }),
    );
  },
);

export const addFakePendingRippleTxThunk = createThunk(
  getCommandType('addFakePendingRippleTxThunk'),
  (composed: Composed & { destinationTag?: string }, { dispatch, getState }) => {
    const { account, txid, destinationTag } = composed;
    const { to, fee, amount } = readPayment(composed);
    if (account.networkType !== 'ripple' || !to) return;
    const record = createPendingRecord(account, {
      txid,
      amount,
      fee,
      target: { addresses: [to], amount },
      deadline: heightOf(getState(), account) + RIPPLE_VALID_FOR,
      ...(destinationTag && { rippleSpecific: { destinationTag: Number(destinationTag) } }),
    });
    dispatch(add(account, record));
  },
);

export const addFakePendingStellarTxThunk = createThunk(
  getCommandType('addFakePendingStellarTxThunk'),
  (composed: Composed & { memo?: string }, { dispatch, getState }) => {
    const { account, txid, memo, precomposedTransaction } = composed;
    const { to, sent, fee, tokens, amount } = readPayment(composed);
    if (account.networkType !== 'stellar' || !to) return;
    const isContract = precomposedTransaction.token?.standard === 'STELLAR-CONTRACT';
    const record = createPendingRecord(account, {
      txid,
      amount,
      fee,
      target: { addresses: [to], amount: sent },
      deadline: heightOf(getState(), account) + STELLAR_PENDING_LIFETIME,
      stellarSpecific: {
        ...(memo && { memo }),
        feeSource: account.descriptor,
        operationType: isContract ? 'invokeHostFunction' : 'payment',
      },
    });
    dispatch(add(account, tokens.length ? { ...record, tokens, targets: [] } : record));
  },
);

export const addFakePendingSolanaTxThunk = createThunk(
  getCommandType('addFakePendingSolanaTxThunk'),
  (
    {
      account,
      target,
      stakeOperation,
      lastValidBlockHeight,
      ...payment
    }: Payment & {
      target?: { address: string; amount: string };
      internalTransfers?: InternalTransfer[];
      stakeOperation?: LinkSolanaSpecific['stakeOperation'];
      lastValidBlockHeight?: number;
    },
    { dispatch, getState },
  ) => {
    if (account.networkType !== 'solana') return;
    const deadline =
      lastValidBlockHeight === undefined
        ? heightOf(getState(), account) + Math.ceil(SOLANA_PENDING_LIFETIME / SOLANA_BLOCK_TIME)
        : lastValidBlockHeight + SOLANA_BLOCKHASH_VALIDITY_BLOCKS;
    const record = createPendingRecord(account, {
      ...payment,
      deadline,
      ...(target && { target: { addresses: [target.address], amount: target.amount } }),
      ...(stakeOperation && { solanaSpecific: { status: 'pending', stakeOperation } }),
    });
    dispatch(add(account, record));
  },
);

export const addFakePendingSolanaSendTxThunk = createThunk(
  getCommandType('addFakePendingSolanaSendTxThunk'),
  async (composed: Composed, { dispatch }) => {
    const { to, fee, tokens, amount } = readPayment(composed);
    const { account, txid } = composed;
    const target = to && !tokens.length ? { address: to, amount } : undefined;
    await dispatch(
      addFakePendingSolanaTxThunk({ txid, account, amount, fee, type: 'sent', target, tokens }),
    );
  },
);

/** Stakes stay the account's own: only a claim brings coins back. */
export const addFakePendingSolanaStakeTxThunk = createThunk(
  getCommandType('addFakePendingSolanaStakeTxThunk'),
  async ({ stakeType, ...composed }: Composed & { stakeType: StakeType }, { dispatch }) => {
    const { account, txid } = composed;
    const { fee, sent } = readPayment(composed);
    const payment = { txid, account, amount: sent, fee, stakeOperation: { type: stakeType } };
    const type = stakeType === 'claim' ? 'recv' : 'sent';
    await dispatch(addFakePendingSolanaTxThunk({ ...payment, type }));
  },
);

export const addFakePendingCardanoTxThunk = createThunk(
  getCommandType('addFakePendingCardanoTxThunk'),
  (composed: Composed, { dispatch, getState }) => {
    const { account, txid, precomposedTransaction } = composed;
    if (account.networkType !== 'cardano') return;
    const { fee, totalSpent, outputs, token } = precomposedTransaction;
    // The others bring change back to the account.
    const [recipient] = outputs.filter(({ address }) => address);
    const isOwn = !recipient;
    const coins = isOwn ? '0' : new BigNumber(totalSpent).minus(token ? 0 : fee).toFixed();
    const amount = token ? String(recipient?.amount ?? '0') : coins;
    const record = createPendingRecord(account, {
      txid,
      amount,
      fee,
      type: isOwn ? 'self' : 'sent',
      deadline: heightOf(getState(), account) + CARDANO_PENDING_LIFETIME,
      cardanoSpecific: {},
      ...(recipient?.address && { target: { addresses: [recipient.address], amount } }),
    });
    const transfer =
      token && recipient?.address
        ? createTokenTransfer(account, token, { to: recipient.address, amount: totalSpent })
        : undefined;
    dispatch(add(account, transfer ? { ...record, tokens: [transfer] } : record));
  },
);
