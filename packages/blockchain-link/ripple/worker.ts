import { BaseWorker, createWorkerFactory, type Handlers } from '../baseWorker';
import * as requests from './requests';
import { subscribe, unsubscribe } from './subscriptions';
import { getXrplApi, type XrplApi } from './xrplApi';

const DEFAULT_TIMEOUT = 20_000;
const DEFAULT_PING_TIMEOUT = 180_000;

class RippleLinkWorker extends BaseWorker<XrplApi> {
  protected override readonly handlers: Handlers<XrplApi> = {
    GET_INFO: requests.getInfo,
    GET_ACCOUNT_INFO: requests.getAccountInfo,
    GET_TRANSACTION: requests.getTransaction,
    ESTIMATE_FEE: requests.estimateFee,
    PUSH_TRANSACTION: requests.pushTransaction,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
  };

  protected override async tryConnect(url: string): Promise<XrplApi> {
    const { timeout = DEFAULT_TIMEOUT, pingTimeout = DEFAULT_PING_TIMEOUT } = this.settings;
    const { keepAlive } = this.settings;
    const api = getXrplApi(url, { timeout, pingTimeout, keepAlive, agent: this.proxyAgent });
    await api.connect();
    return api;
  }
}

export const RippleWorker = createWorkerFactory(RippleLinkWorker);
