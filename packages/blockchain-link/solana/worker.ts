import {
  CustomError,
  type LinkFeeEstimate,
  type LinkFeeRequest,
  type LinkServerInfo,
} from '@korvel/blockchain-link-types';
import { getFees, SolanaConnectionError, sendAndConfirmTransaction } from '@korvel/solana';
import { SOLANA_DECIMALS, SOLANA_GENESIS } from '@korvel/solana/constants';
import { BaseWorker, type Context, createWorkerFactory, type Handlers } from '../baseWorker';
import { getAccountInfo } from './account';
import { SolanaClient } from './client';
import { subscribe, unsubscribe } from './subscriptions';

type SolanaContext = Context<SolanaClient>;

/** The height is the last at which the newest blockhash is good: deadlines of payments count in it. */
async function getInfo({ connect, settings }: SolanaContext): Promise<LinkServerInfo> {
  const { connection, rpc } = await connect();
  const { value } = await rpc.getLatestBlockhash({ commitment: 'confirmed' }).send();
  const testnet = settings.name.toLowerCase() === 'dsol';
  const shortcut = testnet ? 'dsol' : 'sol';
  return {
    url: connection.clusterUrl,
    name: 'Solana',
    shortcut,
    network: shortcut,
    testnet,
    version: '1',
    decimals: SOLANA_DECIMALS,
    blockHeight: Number(value.lastValidBlockHeight),
    blockHash: value.blockhash,
  };
}

async function estimateFee(
  { connect }: SolanaContext,
  { specific = {} }: LinkFeeRequest,
): Promise<LinkFeeEstimate[]> {
  const { connection } = await connect();
  const { data, newAccountProgramName } = specific;
  if (!data) throw new CustomError('Could not estimate fee for transaction.');
  const fees = await getFees(data, newAccountProgramName, connection);
  const { baseFee, priorityFee, accountCreationFee, message, refusal, keptAmount } = fees;
  return [
    {
      feePerTx: (baseFee + priorityFee.fee + accountCreationFee).toString(),
      feePerUnit: priorityFee.computeUnitPrice.toString(),
      feeLimit: priorityFee.computeUnitLimit.toString(),
      feePayer: message.feePayer,
      ...(refusal && { tokenRefusal: refusal }),
      ...(keptAmount && { keptByToken: keptAmount.toString() }),
    },
  ];
}

async function pushTransaction({ connect }: SolanaContext, { hex }: { hex: string }) {
  const { connection } = await connect();
  return sendAndConfirmTransaction(hex.replace(/^0x/i, ''), connection);
}

/** An address is good on every network, and what it has on the test network is worth nothing. */
async function checkNetwork({ rpc, connection }: SolanaClient, name: string): Promise<void> {
  const genesis = await rpc
    .getGenesisHash()
    .send()
    .catch((error) => {
      // Some servers spare themselves the question.
      if (error instanceof SolanaConnectionError) throw error;
    });
  const found = Object.keys(SOLANA_GENESIS).find((symbol) => SOLANA_GENESIS[symbol] === genesis);
  if (found && found !== name.toLowerCase())
    throw new CustomError('invalid_answer', `${connection.clusterUrl} serves another network`);
}

class SolanaLinkWorker extends BaseWorker<SolanaClient> {
  protected override readonly handlers: Handlers<SolanaClient> = {
    GET_INFO: getInfo,
    GET_ACCOUNT_INFO: getAccountInfo,
    ESTIMATE_FEE: estimateFee,
    PUSH_TRANSACTION: pushTransaction,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
  };

  protected override async tryConnect(url: string): Promise<SolanaClient> {
    const client = new SolanaClient(url);
    await checkNetwork(client, this.settings.name);
    return client;
  }
}

export const SolanaWorker = createWorkerFactory(SolanaLinkWorker);
