import {
  CustomError,
  type LinkFeeEstimate,
  type LinkFeeRequest,
  type LinkServerInfo,
  type LinkSubscription,
  type LinkUnsubscription,
  MESSAGES,
  type SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import {
  parseTransactionFromHex,
  readInclusionFee,
  STELLAR_DECIMALS,
} from '@korvel/network-stellar';
import { BaseWorker, type Context, createWorkerFactory, type Handlers } from '../baseWorker';
import { startPolling, stopPolling } from '../poller';
import { getAccountInfo } from './account';
import { StellarClient } from './client';

type StellarContext = Context<StellarClient>;

const BLOCK_INTERVAL = 15_000;

async function getInfo({ connect }: StellarContext): Promise<LinkServerInfo> {
  const { source, connection } = await connect();
  const [version, { sequence, hash }] = await Promise.all([
    source.readVersion(),
    source.readLatestLedger(),
  ]);
  const { isTestnet, url } = connection;
  const shortcut = isTestnet ? 'txlm' : 'xlm';
  return {
    url,
    name: 'Stellar',
    shortcut,
    network: shortcut,
    testnet: isTestnet,
    version,
    decimals: STELLAR_DECIMALS,
    blockHeight: sequence,
    blockHash: hash,
  };
}

async function estimateFee(
  { connect }: StellarContext,
  { blocks = [1] }: LinkFeeRequest = {},
): Promise<LinkFeeEstimate[]> {
  const { connection } = await connect();
  const feePerUnit = await readInclusionFee(connection.rpc);
  return blocks.map(() => ({ feePerUnit }));
}

async function pushTransaction({ connect }: StellarContext, { hex }: { hex: string }) {
  const { source, connection } = await connect();
  return source.submitTransaction(parseTransactionFromHex(hex, connection.isTestnet));
}

const subscribeBlock = (context: StellarContext) =>
  startPolling(context, 'block', BLOCK_INTERVAL, async ({ source }) => {
    const { sequence: blockHeight, hash: blockHash } = await source.readLatestLedger();
    context.notify({ type: 'block', payload: { blockHeight, blockHash } });
  });

const unknownType = (type: string) => new CustomError('worker_unknown_request', `+${type}`);
/** The network tells nothing of accounts: they are read again with each block. */
const isUntold = (type: string) => type === 'accounts' || type === 'addresses';

async function subscribe(
  context: StellarContext,
  { type }: LinkSubscription,
): Promise<SubscriptionAnswer> {
  if (type === 'block') return subscribeBlock(context);
  if (isUntold(type)) return { subscribed: false };
  throw unknownType(MESSAGES.SUBSCRIBE);
}

async function unsubscribe(
  context: StellarContext,
  { type }: LinkUnsubscription,
): Promise<SubscriptionAnswer> {
  if (type === 'block') await stopPolling(context, 'block');
  else if (!isUntold(type)) throw unknownType(MESSAGES.UNSUBSCRIBE);
  return { subscribed: false };
}

class StellarLinkWorker extends BaseWorker<StellarClient> {
  protected override readonly handlers: Handlers<StellarClient> = {
    GET_INFO: getInfo,
    GET_ACCOUNT_INFO: getAccountInfo,
    ESTIMATE_FEE: estimateFee,
    PUSH_TRANSACTION: pushTransaction,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
  };

  protected override tryConnect(url: string): Promise<StellarClient> {
    return StellarClient.connect(url);
  }

  /** A payment is good on its own network alone, and an account has other coins on each. */
  protected override isRightCoin({ shortcut }: LinkServerInfo): boolean {
    return shortcut === this.settings.name.toLowerCase();
  }
}

export const StellarWorker = createWorkerFactory(StellarLinkWorker);
