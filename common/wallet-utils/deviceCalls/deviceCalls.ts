// Requests that each chain family has under a name of its own.
import {
  type ConnectApi,
  type ConnectResponse,
  type DeviceSelector,
  getKorvelConnect,
} from '@korvel/connect';
import type { NetworkSymbol, NetworkType } from '@velto-networks/core';
import type { getAddressParameters } from './cardano';

const ADDRESS_METHODS: Record<NetworkType, keyof ConnectApi> = {
  bitcoin: 'getAddress',
  ethereum: 'ethereumGetAddress',
  ripple: 'rippleGetAddress',
  cardano: 'cardanoGetAddress',
  solana: 'solanaGetAddress',
  stellar: 'stellarGetAddress',
  tron: 'tronGetAddress',
};

/** The others export no key: their accounts are one address. */
const PUBLIC_KEY_METHODS: Partial<Record<NetworkType, keyof ConnectApi>> = {
  bitcoin: 'getPublicKey',
  ethereum: 'ethereumGetPublicKey',
  cardano: 'cardanoGetPublicKey',
  solana: 'solanaGetPublicKey',
};

type Call<Payload> = (params: object) => Promise<ConnectResponse<Payload>>;

export async function callConnect<Payload>(
  connect: ConnectApi,
  method: keyof ConnectApi | undefined,
  params: object,
): Promise<ConnectResponse<Payload>> {
  const call = method && (connect[method] as Call<Payload> | undefined);
  if (call) return call(params);
  const message = `The device library has no method ${method ?? 'for this network'}`;
  return { success: false, error: { code: 'Method_Unsupported', message } };
}

export type DeviceRequest = {
  device: DeviceSelector;
  networkType: NetworkType;
  path: string;
  coin: NetworkSymbol;
  showOnKorvel?: boolean;
  /** By it this call alone can be cancelled. */
  callId?: string;
};

type PublicKeyPayload = { xpub?: string; xpubSegwit?: string; publicKey?: string };

export const getPublicKeyForNetworkType = (
  { networkType, derivationType, ...params }: DeviceRequest & { derivationType?: number },
  connect: ConnectApi = getKorvelConnect(),
): Promise<ConnectResponse<PublicKeyPayload>> =>
  callConnect(connect, PUBLIC_KEY_METHODS[networkType], {
    ...params,
    ...(networkType === 'cardano' && { derivationType }),
  });

type CardanoAddressOptions = {
  addressParameters: ReturnType<typeof getAddressParameters>;
  protocolMagic: number;
  networkId: number;
  derivationType?: number;
};

type AddressRequest = DeviceRequest & {
  cardano?: CardanoAddressOptions;
  /** What the device is expected to know: it never shows another one. */
  address?: string;
};

export const getAddressForNetworkType = (
  { networkType, cardano, path, ...params }: AddressRequest,
  connect: ConnectApi = getKorvelConnect(),
): Promise<ConnectResponse<{ address: string; mac?: string }>> =>
  callConnect(connect, ADDRESS_METHODS[networkType], {
    ...params,
    // A Cardano address has two paths, and its parameters hold them.
    ...(networkType === 'cardano' ? cardano : { path }),
  });

/** What names an account to its backend: an extended key or an address. The device shows nothing. */
export async function getDescriptorForNetworkType(
  request: Omit<DeviceRequest, 'showOnKorvel'> & { derivationType?: number },
  connect: ConnectApi = getKorvelConnect(),
): Promise<ConnectResponse<{ descriptor: string }>> {
  const isKey = request.networkType === 'bitcoin' || request.networkType === 'cardano';
  const { derivationType, ...params } = { ...request, showOnKorvel: false };
  const answer = isKey
    ? await getPublicKeyForNetworkType({ ...params, derivationType }, connect)
    : await getAddressForNetworkType(params, connect);
  if (!answer.success) return answer;
  const { xpubSegwit, xpub, address }: PublicKeyPayload & { address?: string } = answer.payload;
  return { ...answer, payload: { descriptor: xpubSegwit ?? xpub ?? address ?? '' } };
}
