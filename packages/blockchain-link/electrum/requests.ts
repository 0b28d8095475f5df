import type { LinkRequests } from '@korvel/blockchain-link-types';
import type { AddressCache } from '@korvel/utxo';
import type { Context as AnyContext } from '../baseWorker';
import { transformTransaction } from '../kestrix/transforms';
import * as accounts from './accounts';
import { getRawTransactions, getTransactions } from './chainData';
import type { CachingElectrumClient } from './client';
import { blockheaderToBlockhash, btcToSat } from './conversions';

export type Context = AnyContext<CachingElectrumClient>;
type Answer<Name extends keyof LinkRequests> = Promise<LinkRequests[Name]['answer']>;
type Payload<Name extends keyof LinkRequests> = LinkRequests[Name]['payload'];

/** Derived addresses belong to the network, and stay when the connection doesn't. */
export type AddressCaches = (client: CachingElectrumClient) => AddressCache;

export async function getInfo({ connect }: Context): Answer<'GET_INFO'> {
  const { url, version, block, coin } = accounts.getNetworkOf(await connect());
  return {
    url,
    version: version[1],
    blockHeight: block.height,
    blockHash: blockheaderToBlockhash(block.hex),
    name: 'Bitcoin',
    shortcut: coin,
    network: coin,
    testnet: coin === 'REGTEST',
    decimals: 8,
  };
}

export async function getBlockHash({ connect }: Context, height: number): Answer<'GET_BLOCK_HASH'> {
  const client = await connect();
  return blockheaderToBlockhash(await client.request('blockchain.block.header', height));
}

export async function getTransactionHex(
  { connect }: Context,
  txid: string,
): Answer<'GET_TRANSACTION_HEX'> {
  const [transaction] = await getRawTransactions(await connect(), [txid]);
  return transaction!.hex;
}

export async function pushTransaction(
  { connect }: Context,
  { hex }: Payload<'PUSH_TRANSACTION'>,
): Answer<'PUSH_TRANSACTION'> {
  return (await connect()).request('blockchain.transaction.broadcast', hex);
}

export async function estimateFee(
  { connect }: Context,
  { blocks = [] }: Payload<'ESTIMATE_FEE'>,
): Answer<'ESTIMATE_FEE'> {
  const client = await connect();
  return Promise.all(
    blocks.map(async (count) => ({
      feePerUnit: btcToSat(await client.request('blockchain.estimatefee', count)),
    })),
  );
}

export function createAccountRequests(cachesOf: AddressCaches) {
  const withAccount =
    <Request, Result>(
      ask: (context: accounts.AccountContext, request: Request) => Promise<Result>,
    ) =>
    async ({ connect }: Context, request: Request): Promise<Result> => {
      const client = await connect();
      return ask({ client, addressCache: cachesOf(client) }, request);
    };
  return {
    GET_ACCOUNT_INFO: withAccount(accounts.getAccountInfo),
    GET_ACCOUNT_UTXO: withAccount(accounts.getAccountUtxo),
    GET_ACCOUNT_BALANCE_HISTORY: withAccount(accounts.getAccountBalanceHistory),
    /** With a descriptor, those addresses count as its own that a search has come by. */
    GET_TRANSACTION: withAccount(
      async ({ client, addressCache }, { txid, descriptor }: Payload<'GET_TRANSACTION'>) => {
        const [transaction] = await getTransactions(client, [{ tx_hash: txid, height: -1 }]);
        const derived = (chain: 'receive' | 'change') =>
          addressCache(descriptor as string, chain)
            .getAllDerived()
            .map((one) => ({ ...one, transfers: 0 }));
        const owner = descriptor && {
          used: [],
          unused: derived('receive'),
          change: derived('change'),
        };
        return transformTransaction(transaction!, owner || undefined);
      },
    ),
  };
}
