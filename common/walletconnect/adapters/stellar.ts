import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { hexToBytes } from '@korvel/utils';
import { selectUnsettledSignings } from '@velto-common/send';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askPayment } from './payments';
import { askUser, findAccount, pickAccount, readRequest, refuse } from './requests';

async function answer(event: SessionRequest, api: RequestApi): Promise<unknown> {
  const { method, params } = event.params.request;
  const asked = await readRequest(event, api);
  const { xdr } = (params ?? {}) as { xdr?: string };
  if (!xdr) throw refuse('There is no transaction');
  const { parseTransactionFromXDR } = await loadStellarLibrary();
  const { source, operations } = parseTransactionFromXDR(xdr, asked.network.symbol === 'txlm');
  // A payment of another one is signed with the account that the site sees first.
  const account = findAccount(asked.accounts, source) ?? pickAccount(asked, undefined);
  const sign = async (sending: { isSent?: boolean; isRepeated?: boolean } = {}) => {
    const { serializedTx } = await askUser<{ serializedTx: string }>(asked, api, {
      ...sending,
      account,
      method: 'stellarSignTransaction',
      payload: { path: account.path, xdrBase64: xdr, testnet: account.symbol === 'txlm' },
    });
    return serializedTx;
  };
  if (method === 'stellar_signXDR')
    return { signedXDR: btoa(String.fromCharCode(...hexToBytes(await sign()))) };
  await askPayment(asked, operations, api, (isRepeated) => sign({ isSent: true, isRepeated }));
  const isOpen = selectUnsettledSignings(api.getState(), account.key).length > 0;
  return { status: isOpen ? 'pending' : 'success' };
}

export const stellarAdapter = createAdapter({
  networkType: 'stellar',
  namespaceId: 'stellar',
  methods: ['stellar_signXDR', 'stellar_signAndSubmitXDR'],
  events: [],
  requestThunk: createRequestThunk('stellar', answer),
});
