import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { hexToBytes } from '@korvel/utils';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askUser, pickAccount, readRequest, refuse } from './requests';

async function answer(event: SessionRequest, api: RequestApi): Promise<unknown> {
  const { method, params } = event.params.request;
  const asked = await readRequest(event, api);
  const { xdr } = (params ?? {}) as { xdr?: string };
  if (!xdr) throw refuse('There is no transaction');
  const account = pickAccount(asked, undefined);
  const { serializedTx } = await askUser<{ serializedTx: string }>(asked, api, {
    account,
    method: 'stellarSignTransaction',
    payload: { path: account.path, xdrBase64: xdr, testnet: account.symbol === 'txlm' },
  });
  if (method === 'stellar_signXDR')
    return { signedXDR: btoa(String.fromCharCode(...hexToBytes(serializedTx))) };
  // The account's next number is in the bytes: no network takes them twice.
  const sent = await getKorvelConnect().pushTransaction({
    coin: asCoinSymbol(account.symbol),
    tx: serializedTx,
  });
  if (!sent.success) throw new Error(sent.error.message);
  return { status: 'success' };
}

export const stellarAdapter = createAdapter({
  networkType: 'stellar',
  namespaceId: 'stellar',
  methods: ['stellar_signXDR', 'stellar_signAndSubmitXDR'],
  events: [],
  requestThunk: createRequestThunk('stellar', answer),
});
