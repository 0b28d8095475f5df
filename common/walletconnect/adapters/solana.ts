import { bytesToHex, hexToBytes } from '@korvel/utils';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askPayment } from './payments';
import { type Asked, askUser, findAccount, readRequest, refuse } from './requests';

type Params = { transaction?: string };
type Signed = { signature: string; serializedTx?: string };

const toBase58 = async (bytes: Uint8Array) => (await import('@scure/base')).base58.encode(bytes);

async function readTransaction({ transaction }: Params) {
  if (!transaction) throw refuse('There is no transaction');
  const bytes = Uint8Array.from(atob(transaction), (sign) => sign.charCodeAt(0));
  const { getCompiledTransactionMessageDecoder, getTransactionDecoder } = await import(
    '@solana/kit'
  );
  const { messageBytes } = getTransactionDecoder().decode(bytes);
  const message = getCompiledTransactionMessageDecoder().decode(messageBytes);
  // The first of its keys pays. Each press at the site takes another block hash.
  return {
    bytes,
    feePayer: String(message.staticAccounts[0]),
    subject: { ...message, lifetimeToken: undefined },
  };
}
type Transaction = Awaited<ReturnType<typeof readTransaction>>;

type Sending = { isSent?: boolean; isRepeated?: boolean };

async function sign(
  asked: Asked,
  { bytes, feePayer }: Transaction,
  api: RequestApi,
  sending: Sending = {},
) {
  const account = findAccount(asked.accounts, feePayer);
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
  const wanted = await readTransaction((params ?? {}) as Params);
  if (method === 'solana_signAndSendTransaction') {
    // By its first signature the network knows a transaction.
    const signature = await askPayment(
      asked,
      wanted.subject,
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
