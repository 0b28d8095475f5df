import {
  asCoinSymbol,
  getOriginalTxids,
  getPreviousTxids,
  getSerializedPath,
  KorvelError,
  type MethodInfo,
  TypedError,
  validatePath,
} from '@korvel/connect';
import { getNetworkOptional } from '@velto-common/wallet-config';
import type { Account, FinalTransaction } from '@velto-common/wallet-types';
import { callMethod } from '../call/deviceCalls';
import type { CallPayload } from '../state/callSource';
import { AbstractSignTransactionFlow } from './AbstractSignTransactionFlow';

type Input = {
  address_n?: string | number[];
  prev_hash: string;
  prev_index: number;
  orig_hash?: string;
};
type Output = { address_n?: string | number[]; orig_hash?: string };
type Request = {
  coin: string;
  inputs: Input[];
  outputs: Output[];
  version?: number;
  identity?: string;
  push?: unknown;
  locktime?: unknown;
  refTxs?: unknown[];
  account?: { transactions?: unknown[]; [more: string]: unknown };
};

const ACCOUNT_LEVELS = 3;
const GAP = 20;

const getLastUsed = (account: Account | undefined, chain: number): number => {
  const { used = [], unused = [], change = [] } = account?.addresses ?? {};
  const list = chain === 1 ? change : [...used, ...unused];
  return list.reduce((last, { path, transfers }) => {
    const index = Number(path.split('/').at(-1));
    return transfers && index > last ? index : last;
  }, -1);
};

/** Bitcoin and its like. */
export class SignTransaction extends AbstractSignTransactionFlow {
  private get request(): Request {
    return this.payload as Request;
  }

  /** The device has to see what the inputs spend, or else it can't know the fee. */
  private async fetchReferencedTransactions(): Promise<unknown[] | undefined> {
    const { coin, inputs, outputs, version, identity, refTxs, account } = this.request;
    if (refTxs?.length || account?.transactions?.length) return undefined;
    const txs = [
      ...new Set([
        ...getPreviousTxids(inputs, asCoinSymbol(coin), { version }),
        ...getOriginalTxids(inputs, outputs),
      ]),
    ];
    if (!txs.length) return undefined;
    const answer = await this.wait(
      callMethod('blockchainGetTransactions', {
        coin,
        txs,
        identity,
        hexOnly: true,
        callId: this.tools.run.callId,
      }),
    );
    if (answer.success) return answer.payload as unknown[];
    if (answer.error.code === 'Method_Cancel')
      throw new KorvelError(answer.error.code, answer.error.message);
    return undefined;
  }

  override async preCall(): Promise<CallPayload> {
    const transactions = await this.fetchReferencedTransactions();
    const params = {
      ...this.payload,
      // The library refuses to send: that comes afterwards.
      push: false,
      ...(transactions && { account: { ...this.request.account, transactions } }),
    };
    // Only now is it known what the inputs are worth, and so the fee.
    const info: MethodInfo = await this.getInfo(params);
    await super.preCall(info);
    return params;
  }

  /**
   * Change that lies far behind the last used address is hidden by the device as one's own, but no wallet
   * finds it again: whoever composed that holds the coins to ransom.
   */
  private refuseLostChange(account: Account | undefined): void {
    for (const { address_n } of this.request.outputs) {
      if (!address_n) continue;
      const [chain = 0, index = 0] = validatePath(address_n).slice(ACCOUNT_LEVELS);
      if (chain > 1 || index > getLastUsed(account, chain) + GAP)
        throw TypedError(
          'Method_InvalidParameter',
          'The change would go where no wallet finds it again.',
        );
    }
  }

  protected async prepareSigning(precomposed: FinalTransaction | undefined): Promise<void> {
    const { coin, inputs, push, locktime } = this.request;
    const network = getNetworkOptional(coin.toLowerCase());
    if (!network) throw new Error('Network not supported');
    const own = inputs.find(({ address_n }) => address_n);
    if (!own?.address_n) throw new Error('Account not found in inputs');
    const path = validatePath(own.address_n).slice(0, ACCOUNT_LEVELS);
    const account = this.selectSigningAccount(getSerializedPath(path), network);
    this.refuseLostChange(account);
    // What can't be told can't be approved.
    if (!precomposed)
      throw TypedError('Method_InvalidParameter', 'Amounts and fee of the payment are not known.');
    this.storePrecomposedTransaction(precomposed, {
      options: [
        ...(push ? ['broadcast' as const] : []),
        ...(locktime ? ['bitcoinLocktime' as const] : []),
      ],
      bitcoinLocktimeBlockHeight: '',
      bitcoinLocktimeDatetime: '',
    });
  }

  protected override get isSent(): boolean {
    return !!this.request.push;
  }
}
