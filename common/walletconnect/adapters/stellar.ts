import { hexToBytes } from '@korvel/utils';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { push } from './push';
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
  const fate = await push(account.symbol, serializedTx);
  return { status: fate === 'sent' ? 'success' : 'pending' };
}

export const stellarAdapter = createAdapter({
  networkType: 'stellar',
  namespaceId: 'stellar',
  methods: ['stellar_signXDR', 'stellar_signAndSubmitXDR'],
  events: [],
  requestThunk: createRequestThunk('stellar', answer),
});
