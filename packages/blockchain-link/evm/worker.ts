import { CustomError } from '@korvel/blockchain-link-types';
import { BaseWorker, createWorkerFactory, type Handlers } from '../baseWorker';
import { getAccountInfo } from './accounts';
import { connectNode, type NodeClient } from './nodeClient';
import * as requests from './requests';
import { subscribe, unsubscribe } from './subscriptions';

const DEFAULT_TIMEOUT = 20_000;

class EvmRpcLinkWorker extends BaseWorker<NodeClient> {
  protected override readonly handlers: Handlers<NodeClient> = {
    GET_INFO: requests.getInfo,
    GET_BLOCK_HASH: requests.getBlockHash,
    GET_BLOCK: requests.getBlock,
    GET_ACCOUNT_INFO: getAccountInfo,
    ESTIMATE_FEE: requests.estimateFee,
    GET_TRANSACTION: requests.getTransaction,
    PUSH_TRANSACTION: requests.pushTransaction,
    RPC_CALL: requests.rpcCall,
    GET_EVM_CHAIN_ID: requests.getEvmChainId,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
  };

  protected override async tryConnect(url: string): Promise<NodeClient> {
    const client = await connectNode(url, this.settings.timeout ?? DEFAULT_TIMEOUT);
    if (!client) throw new CustomError('invalid_param', 'Invalid URL');
    return client;
  }
}

export const EvmRpcWorker = createWorkerFactory(EvmRpcLinkWorker);
