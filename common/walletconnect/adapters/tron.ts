import {
  decodeBroadcastTransaction,
  encodeTronContractRawData,
  isTronAddress,
  type TronContract,
  type TronTransactionFields,
  tronAddressToHex,
} from '@korvel/tron';
import { bytesToHex } from '@korvel/utils';
import type { SessionRequest } from '../state/records';
import { createAdapter, createRequestThunk, type RequestApi } from './adapter';
import { askUser, pickAccount, readRequest, refuse } from './requests';

type Transaction = {
  raw_data: TronTransactionFields & { contract: TronContract[] };
  raw_data_hex: string;
};
type Params = { address?: string; transaction?: Transaction | { transaction: Transaction } };

/** Sites may write addresses as people do. */
const toHexAddresses = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(toHexAddresses);
  if (typeof value === 'string') return isTronAddress(value) ? tronAddressToHex(value) : value;
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, toHexAddresses(one)]));
};

/** The site sends the contract twice, to be read and to be signed: only where both agree is it signed. */
function readContract({ raw_data, raw_data_hex }: Transaction) {
  const [sent, ...others] = raw_data?.contract ?? [];
  if (!sent || others.length) throw refuse('There has to be one contract');
  const { type, parameter } = sent;
  const contract = { type, parameter: { value: toHexAddresses(parameter.value) } } as TronContract;
  const { ref_block_bytes, ref_block_hash, expiration, timestamp, fee_limit, data } = raw_data;
  const fields = { ref_block_bytes, ref_block_hash, expiration, timestamp, fee_limit, data };
  if (bytesToHex(encodeTronContractRawData(contract, fields)) !== raw_data_hex.toLowerCase())
    throw refuse('The contract is not what would be signed');
  return { contract: [contract], ...fields };
}

async function answer(event: SessionRequest, api: RequestApi): Promise<unknown> {
  const asked = await readRequest(event, api);
  const { address, transaction: sent } = (event.params.request.params ?? {}) as Params;
  if (!sent) throw refuse('There is no transaction');
  const transaction = 'transaction' in sent ? sent.transaction : sent;
  const account = pickAccount(asked, address);
  const { serializedTx } = await askUser<{ serializedTx: string }>(asked, api, {
    account,
    method: 'tronSignTransaction',
    payload: { path: account.path, ...readContract(transaction) },
  });
  const { signature } = decodeBroadcastTransaction(serializedTx);
  return { ...transaction, signature: signature.map(bytesToHex) };
}

export const tronAdapter = createAdapter({
  networkType: 'tron',
  namespaceId: 'tron',
  methods: ['tron_signTransaction'],
  events: [],
  requestThunk: createRequestThunk('tron', answer),
});
