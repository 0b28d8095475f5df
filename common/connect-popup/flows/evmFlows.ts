import { type MethodInfo, TypedError } from '@korvel/connect';
import { isEvmTxSimulationSupported } from '@velto-common/tx-simulation';
import { getNetworkByEvmChainId } from '@velto-common/wallet-config';
import type { FinalTransaction } from '@velto-common/wallet-types';
import { getPrecomposedTxWithAccountToken } from '@velto-common/wallet-utils';
import type { Network } from '@velto-networks/core';
import { CALL_SOURCE_WALLETCONNECT, type CallPayload } from '../state/callSource';
import { selectConnectPopupCall } from '../state/selectors';
import {
  AbstractSignTransactionFlow,
  type PlaceholderNetwork,
  type SigningPath,
} from './AbstractSignTransactionFlow';
import { readTypedData, type TypedData } from './readTypedData';

export const getNetworkOrPlaceholder = (chainId: number): Network | PlaceholderNetwork =>
  getNetworkByEvmChainId(chainId) ?? {
    symbol: 'eth',
    name: `Chain ID: ${chainId}`,
    isHidden: true,
  };

type Transaction = {
  to?: string;
  data?: string;
  nonce?: string;
  chainId?: number;
  authorizationList?: unknown[];
  [more: string]: unknown;
};

/** Read as hexadecimal, with a prefix or without. */
const toDecimalNonce = (nonce: string | undefined): string =>
  nonce ? String(Number.parseInt(nonce.replace(/^0x/i, ''), 16)) : (nonce ?? '');

export class EthereumSignTransaction extends AbstractSignTransactionFlow {
  private get transaction(): Transaction {
    return this.payload.transaction as Transaction;
  }

  private store(precomposedTx: FinalTransaction): void {
    const { to = '', data = '', nonce } = this.transaction;
    this.storePrecomposedTransaction(
      getPrecomposedTxWithAccountToken({
        precomposedTx,
        contract: to,
        data,
        accountTokens: this.signingAccount?.tokens,
      }),
      {
        options: ['ethereumNonce', 'transactionData'],
        ethereumNonce: toDecimalNonce(nonce),
        transactionData: data.replace(/^0x/i, ''),
      },
    );
  }

  protected async prepareSigning(precomposed: FinalTransaction | undefined) {
    // From then on, the code that is named there may do anything with the account (EIP-7702).
    if (this.transaction.authorizationList?.length)
      throw TypedError('Method_InvalidParameter', 'An account is not handed over to other code.');
    const path = this.payload.path as SigningPath;
    this.selectSigningAccount(path, getNetworkOrPlaceholder(this.transaction.chainId || 1));
    if (precomposed) this.store(precomposed);
    const { method, payload } = this;
    if (isEvmTxSimulationSupported({ method, payload }))
      await this.simulateTransaction('ethereumGetAddress', path);
    else await this.review();
    return this.source.type === CALL_SOURCE_WALLETCONNECT ? this.applySelectedFee() : undefined;
  }

  /** The fee that the user chose while the transaction was tried out. */
  private async applySelectedFee(): Promise<CallPayload | undefined> {
    const call = selectConnectPopupCall(this.getState());
    if (call?.state !== 'ongoing' && call?.state !== 'tx-simulation') return undefined;
    if (!call.selectedFee) return undefined;
    const payload = {
      ...this.payload,
      transaction: {
        ...this.transaction,
        gasPrice: undefined,
        maxFeePerGas: undefined,
        maxPriorityFeePerGas: undefined,
        ...call.selectedFee,
      },
    };
    const { precomposed }: MethodInfo = await this.getInfo(payload);
    if (precomposed) this.store(precomposed as FinalTransaction);
    return payload;
  }
}

export class EthereumSignTypedData extends AbstractSignTransactionFlow {
  protected async prepareSigning(): Promise<void> {
    const path = this.payload.path as SigningPath;
    const data = (this.payload.data ?? {}) as TypedData;
    const chainId = Number(data.domain?.chainId) || 1;
    const account = this.selectSigningAccount(path, getNetworkOrPlaceholder(chainId));
    const text = readTypedData(data);
    this.storeSubject({ kind: 'typedData', gives: [], gets: [], text }, account);
    const { method, payload } = this;
    if (isEvmTxSimulationSupported({ method, payload }))
      await this.simulateTransaction('ethereumGetAddress', path);
  }
}
