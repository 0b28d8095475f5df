// Providers get addresses of the user's. An indexer's word isn't enough for them: it could name its own.

import { getKorvelConnect } from '@korvel/connect';
import { getRandomUuid } from '@korvel/utils';
import { isAddressOfAccount, selectIsReceivingBlocked } from '@velto-common/receive';
import { type AppDispatch, createThunk, type RootState } from '@velto-common/redux-utils';
import { selectAccountDevice } from '@velto-common/send';
import { isAccountBasedNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import {
  getAddressForNetworkType,
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
} from '@velto-common/wallet-utils';
import type { TradingReceiveAccount, TradingReceiveAddress } from '../records/trades';

export type AddressRefusal =
  /** No address is handed out while the device may not be genuine. */
  | 'device-compromised'
  /** The address isn't the account's, whatever the server says. */
  | 'foreign-address'
  /** The user didn't confirm the address on the device, or there was none. */
  | 'not-confirmed';

/** An address that was confirmed on the device since the start isn't shown there a second time. */
const confirmed = new Set<string>();

async function confirmOnDevice(
  state: RootState,
  signal: AbortSignal,
  requestAccess: <T>(operation: () => Promise<T>) => Promise<{ success: boolean; payload?: T }>,
  account: Account,
  { path, address }: TradingReceiveAddress,
): Promise<boolean> {
  const id = `${account.key}/${address}`;
  if (confirmed.has(id)) return true;
  const device = selectAccountDevice(state, account);
  if (!device?.connected) return false;
  const callId = getRandomUuid();
  // An address that the user has left isn't compared any more, and would keep the device busy.
  signal.addEventListener('abort', () => getKorvelConnect().cancel({ callId }));
  const access = await requestAccess(async () => {
    if (signal.aborted) return undefined;
    return getAddressForNetworkType({
      callId,
      device,
      networkType: account.networkType,
      path,
      coin: account.symbol,
      showOnKorvel: true,
      address,
      cardano: {
        addressParameters: getAddressParameters(account, path),
        protocolMagic: getProtocolMagic(account.symbol),
        networkId: getNetworkId(),
        derivationType: getDerivationType(account.accountType),
      },
    });
  });
  const isConfirmed = access.success && access.payload?.success === true;
  if (isConfirmed) confirmed.add(id);
  return isConfirmed;
}

/**
 * The address for a provider is the account itself where that is one, else it follows from the account's key. Cardano's
 * addresses have two keys, of which the app knows one: the device shows them first.
 */
export const getOwnAddressThunk = createThunk<
  string,
  TradingReceiveAccount,
  { rejectValue: AddressRefusal }
>(
  '@trading/getOwnAddress',
  async ({ account, address }, { getState, extra, signal, rejectWithValue }) => {
    if (selectIsReceivingBlocked(getState(), account.key))
      return rejectWithValue('device-compromised');
    if (isAccountBasedNetwork(account.symbol)) return account.descriptor;
    const chosen = address ?? account.addresses?.unused[0];
    if (!chosen) return rejectWithValue('foreign-address');
    if (account.networkType !== 'cardano')
      return isAddressOfAccount(account, chosen)
        ? chosen.address
        : rejectWithValue('foreign-address');
    const { requestDeviceAccess } = extra.services;
    return (await confirmOnDevice(getState(), signal, requestDeviceAccess, account, chosen))
      ? chosen.address
      : rejectWithValue('not-confirmed');
  },
);

/** A command that ends takes what the device is asked with it. */
export function askForOwnAddress(
  dispatch: AppDispatch,
  signal: AbortSignal,
  receiver: TradingReceiveAccount,
) {
  const asked = dispatch(getOwnAddressThunk(receiver));
  signal.addEventListener('abort', () => asked.abort());
  return asked;
}
