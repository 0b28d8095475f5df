import { bytesToHex, hexToBytes } from '@korvel/utils';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askPayment } from './payments';
import { type Asked, askUser, findAccount, readRequest, refuse } from './requests';

type Params = { transaction?: string };
type Signed = { signature: string; serializedTx?: string };

const toBase58 = async (bytes: Uint8Array) => (await import('@scure/base')).base58.encode(bytes);

/** After the signatures and the head of the message come its keys: the first pays. */
async function readFeePayer(bytes: Uint8Array): Promise<string> {
  const { getCompiledTransactionMessageDecoder, getTransactionDecoder } = await import(
    '@solana/kit'
  );
  const { messageBytes } = getTransactionDecoder().decode(bytes);
  return String(getCompiledTransactionMessageDecoder().decode(messageBytes).staticAccounts[0]);
}

type Sending = { isSent?: boolean; isRepeated?: boolean };

async function sign(asked: Asked, { transaction }: Params, api: RequestApi, sending: Sending = {}) {
  if (!transaction) throw refuse('There is no transaction');
  const bytes = Uint8Array.from(atob(transaction), (sign) => sign.charCodeAt(0));
  const account = findAccount(asked.accounts, await readFeePayer(bytes));
  if (!account) throw refuse('Account not found');
  const { signature, serializedTx } = await askUser<Signed>(asked, api, {
    ...sending,
    account,
    method: 'solanaSignTransaction',
    payload: {
      path: account.path,
      serializedTx: bytesToHex(bytes),
      serialize: true,
      additionalInfo: { isDevnet: account.symbol === 'dsol' },
    },
  });
  if (!serializedTx) throw new Error('Solana signing error');
  return { signature: await toBase58(hexToBytes(signature)), serializedTx };
}

async function answer(event: SessionRequest, api: RequestApi): Promise<unknown> {
  const { method, params } = event.params.request;
  if (method === 'solana_signMessage') throw refuse('Solana message signing is not supported');
  const asked = await readRequest(event, api);
  if (method === 'solana_getAccounts' || method === 'solana_requestAccounts')
    return asked.accounts.map(({ descriptor }) => ({ pubkey: descriptor }));
  const wanted = params as Params;
  if (method === 'solana_signAndSendTransaction') {
    // By its first signature the network knows a transaction.
    const signature = await askPayment(
      asked,
      api,
      async (isRepeated) =>
        (await sign(asked, wanted, api, { isSent: true, isRepeated })).signature,
    );
    return { signature };
  }
  const { signature, serializedTx } = await sign(asked, wanted, api);
  const signed = String.fromCharCode(...hexToBytes(serializedTx));
  return { signature, transaction: btoa(signed) };
}

export const solanaAdapter = createAdapter({
  networkType: 'solana',
  namespaceId: 'solana',
  methods: [
    'solana_getAccounts',
    'solana_requestAccounts',
    'solana_signTransaction',
    'solana_signAndSendTransaction',
    'solana_signMessage',
  ],
  requestThunk: createRequestThunk('solana', answer),
});
