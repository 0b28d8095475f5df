import {
  CustomError,
  type LinkAccountInfo,
  type LinkRequests,
} from '@korvel/blockchain-link-types';
import type { Network } from '@korvel/utxo';
import type { Context as AnyContext } from '../baseWorker';
import { checkLastUsed, checkOwnAddresses, isNamedBy } from '../ownAddresses';
import type { KestrixClient } from './client';
import {
  transformAccountInfo,
  transformAccountUtxo,
  transformServerInfo,
  transformTransaction,
} from './transforms';

export type Context = AnyContext<KestrixClient>;

type Answer<Name extends keyof LinkRequests> = Promise<LinkRequests[Name]['answer']>;
type Payload<Name extends keyof LinkRequests> = LinkRequests[Name]['payload'];

export async function getInfo({ connect }: Context): Answer<'GET_INFO'> {
  const api = await connect();
  return { url: api.options.url, ...transformServerInfo(await api.getServerInfo()) };
}

export async function getBlockHash(
  { connect }: Context,
  height: Payload<'GET_BLOCK_HASH'>,
): Answer<'GET_BLOCK_HASH'> {
  const { hash } = await (await connect()).getBlockHash(height);
  return hash;
}

export async function getBlock(
  { connect }: Context,
  block: Payload<'GET_BLOCK'>,
): Answer<'GET_BLOCK'> {
  return (await connect()).getBlock(block);
}

/** An account is used because of its transactions: it can't be without any to show. */
function checkHistory(
  { details, from, to }: Payload<'GET_ACCOUNT_INFO'>,
  { empty, history, tokens }: LinkAccountInfo,
): void {
  const { total, unconfirmed, transactions } = history;
  const isWhole = details === 'txs' && !from && !to;
  if (!isWhole || empty || transactions?.length || tokens?.length) return;
  if (total || unconfirmed) throw new CustomError('invalid_answer', 'The backend hides a history');
}

export async function getAccountInfo(
  { connect, settings }: Context,
  request: Payload<'GET_ACCOUNT_INFO'>,
): Answer<'GET_ACCOUNT_INFO'> {
  const api = await connect();
  const info = transformAccountInfo(await api.getAccountInfo(request));
  // Behind the first page the list has gaps. Nothing was ever paid to an empty account.
  const { addresses, page, empty } = info;
  if ((page?.index ?? 1) > 1) return info;
  checkHistory(request, info);
  if (settings.network && addresses && !empty) {
    const { createAddressCache } = await import('@korvel/utxo');
    const getChain = createAddressCache(settings.network as Network);
    const derive = (chain: 'receive' | 'change', index: number) =>
      getChain(request.descriptor, chain).getAt(index).address;
    checkOwnAddresses(addresses, derive);
    await checkLastUsed(addresses, derive, async (address) => {
      const one = { descriptor: address, details: 'txs', pageSize: 1 } as const;
      const { history } = transformAccountInfo(await api.getAccountInfo(one));
      return !!history.transactions?.some((transaction) => isNamedBy(address, transaction));
    });
  }
  return info;
}

export async function getAccountUtxo(
  { connect }: Context,
  descriptor: Payload<'GET_ACCOUNT_UTXO'>,
): Answer<'GET_ACCOUNT_UTXO'> {
  return transformAccountUtxo(await (await connect()).getAccountUtxo(descriptor));
}

export async function getTransaction(
  { connect, state }: Context,
  { txid, descriptor }: Payload<'GET_TRANSACTION'>,
): Answer<'GET_TRANSACTION'> {
  const transaction = await (await connect()).getTransaction(txid);
  const account = descriptor ? state.getAccount(descriptor) : undefined;
  return transformTransaction(transaction, account?.addresses ?? account?.descriptor ?? descriptor);
}

export async function getTransactionHex(
  { connect }: Context,
  txid: Payload<'GET_TRANSACTION_HEX'>,
): Answer<'GET_TRANSACTION_HEX'> {
  const { hex } = await (await connect()).getTransaction(txid);
  if (!hex) throw new CustomError(`Missing hex of ${txid}`);
  return hex;
}

export async function getAccountBalanceHistory(
  { connect }: Context,
  request: Payload<'GET_ACCOUNT_BALANCE_HISTORY'>,
): Answer<'GET_ACCOUNT_BALANCE_HISTORY'> {
  return (await connect()).getAccountBalanceHistory(request);
}

export async function getCurrentFiatRates(
  { connect }: Context,
  request: Payload<'GET_CURRENT_FIAT_RATES'>,
): Answer<'GET_CURRENT_FIAT_RATES'> {
  return (await connect()).getCurrentFiatRates(request);
}

export async function getFiatRatesForTimestamps(
  { connect }: Context,
  request: Payload<'GET_FIAT_RATES_FOR_TIMESTAMPS'>,
): Answer<'GET_FIAT_RATES_FOR_TIMESTAMPS'> {
  const { tickers } = await (await connect()).getFiatRatesForTimestamps(request);
  return { tickers };
}

export async function getFiatRatesTickersList(
  { connect }: Context,
  request: Payload<'GET_FIAT_RATES_TICKERS_LIST'>,
): Answer<'GET_FIAT_RATES_TICKERS_LIST'> {
  const answer = await (await connect()).getFiatRatesTickersList(request);
  return { ts: answer.ts, availableCurrencies: answer.available_currencies };
}

export async function estimateFee(
  { connect }: Context,
  request: Payload<'ESTIMATE_FEE'>,
): Answer<'ESTIMATE_FEE'> {
  return (await connect()).estimateFee(request);
}

export async function rpcCall(
  { connect }: Context,
  request: Payload<'RPC_CALL'>,
): Answer<'RPC_CALL'> {
  return (await connect()).rpcCall(request);
}

export async function getContractInfo(
  { connect }: Context,
  request: Payload<'GET_CONTRACT_INFO'>,
): Answer<'GET_CONTRACT_INFO'> {
  return (await connect()).getContractInfo(request);
}

export async function pushTransaction(
  { connect }: Context,
  { hex, disableAlternativeRPC }: Payload<'PUSH_TRANSACTION'>,
): Answer<'PUSH_TRANSACTION'> {
  const { result } = await (await connect()).pushTransaction(hex, disableAlternativeRPC);
  return result;
}
