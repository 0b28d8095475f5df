import { asCoinSymbol } from '@korvel/connect';
import { bytesToHex } from '@korvel/utils';
import { assertNoForeignSignIn } from '@velto-common/connect-popup';
import type { Account } from '@velto-common/wallet-types';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askPayment } from './payments';
import {
  type Asked,
  askUser,
  findAccount,
  pickAccount,
  readOrigin,
  readRequest,
  refuse,
} from './requests';

export { findAccount };

/** By its first receive address the account is known to other apps. */
const getFirstAddress = ({ addresses }: Account): string | undefined =>
  [...(addresses?.used ?? []), ...(addresses?.unused ?? [])].find(({ path }) =>
    path.endsWith('/0/0'),
  )?.address;

type Fields = Record<string, string | undefined>;

async function pay(asked: Asked, fields: Fields, api: RequestApi): Promise<{ txid: string }> {
  const { account: payer, recipientAddress, amount, changeAddress, memo } = fields;
  const account = pickAccount(asked, payer);
  if (!recipientAddress || !/^\d+$/.test(String(amount))) throw refuse('Nobody is to be paid');
  const own = account.addresses?.change.some(({ address }) => address === changeAddress);
  if (changeAddress && !own && !findAccount([account], changeAddress))
    throw refuse('The change would go to somebody else');
  const note = memo && { type: 'opreturn', dataHex: memo.replace(/^0x/i, '') };
  const txid = await askPayment(asked, fields, api, async (isRepeated) => {
    const sent = await askUser<{ txid: string }>(asked, api, {
      account,
      method: 'sendTransaction',
      payload: {
        coin: asCoinSymbol(account.symbol),
        push: true,
        outputs: [{ address: recipientAddress, amount: String(amount) }, ...(note ? [note] : [])],
      },
      isRepeated,
    });
    return sent.txid;
  });
  return { txid };
}

async function signMessage(asked: Asked, fields: Fields, api: RequestApi) {
  const { account: signer, message, address: wanted, protocol = 'ecdsa' } = fields;
  const account = pickAccount(asked, signer);
  const address = wanted ?? getFirstAddress(account);
  const { used = [], unused = [], change = [] } = account.addresses ?? {};
  const path = [...used, ...unused, ...change].find((one) => one.address === address)?.path;
  if (!path || !message) throw refuse('Account not found');
  assertNoForeignSignIn(message, readOrigin(asked.event.verifyContext.verified));
  if (protocol !== 'ecdsa') throw refuse(`${protocol} is not supported`);
  const signed = await askUser<{ address: string; signature: string }>(asked, api, {
    account,
    method: 'signMessage',
    payload: { path, coin: asCoinSymbol(account.symbol), message },
  });
  const bytes = Uint8Array.from(atob(signed.signature), (sign) => sign.charCodeAt(0));
  return { address: signed.address, signature: bytesToHex(bytes) };
}

function listAddresses(asked: Asked, fields: Fields) {
  const { used = [], unused = [] } = pickAccount(asked, fields.account).addresses ?? {};
  return [...used, ...unused].map(({ address, path }) => ({ address, path, intention: 'payment' }));
}

async function answer(event: SessionRequest, api: RequestApi): Promise<unknown> {
  const { method, params } = event.params.request;
  const asked = await readRequest(event, api);
  const fields = (params ?? {}) as Fields;
  if (method === 'sendTransfer') return pay(asked, fields, api);
  if (method === 'signMessage') return signMessage(asked, fields, api);
  return listAddresses(asked, fields);
}

export const bitcoinAdapter = createAdapter({
  networkType: 'bitcoin',
  namespaceId: 'bip122',
  methods: ['sendTransfer', 'signMessage', 'getAccountAddresses'],
  getAddress: getFirstAddress,
  requestThunk: createRequestThunk('bitcoin', answer),
});
export const { getNamespace } = bitcoinAdapter;
