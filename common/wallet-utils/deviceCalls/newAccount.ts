import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { type ConnectApi, getKorvelConnect } from '@korvel/connect';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountBackendType, AccountPayload, KorvelDevice } from '@velto-common/wallet-types';
import type { AccountType, NetworkAccountType, NetworkSymbol } from '@velto-networks/core';
import { getAccountIndexOffset, substituteBip43Path } from '../accounts/accountTypes';
import { getDerivationType } from './cardano';
import { callConnect, getDescriptorForNetworkType } from './deviceCalls';

type NewAccount = {
  accountType: AccountType;
  networkSymbol: NetworkSymbol;
  index: number;
  backendType?: AccountBackendType;
  selectedAccount?: NetworkAccountType;
  accountTypes?: readonly NetworkAccountType[];
  device?: KorvelDevice;
};

/** Asks the device which account it is, and the backend what is in it. A failure is answered. */
export async function prepareNewAccountPayload(
  {
    accountType,
    networkSymbol,
    index,
    backendType,
    selectedAccount,
    accountTypes,
    device,
  }: NewAccount,
  connect: ConnectApi = getKorvelConnect(),
): Promise<AccountPayload | Error> {
  const { networkType } = getNetwork(networkSymbol);
  const kind = selectedAccount ?? accountTypes?.find((type) => type.accountType === accountType);
  const deviceState = device?.state?.staticSessionId;
  if (!kind?.bip43Path || !deviceState) return new Error('Missing path');

  const number = index + getAccountIndexOffset(networkType, accountType);
  const path = substituteBip43Path(kind.bip43Path, number);
  const { instance, state, useEmptyPassphrase } = device;
  const named = await getDescriptorForNetworkType(
    {
      path,
      coin: networkSymbol,
      networkType,
      derivationType: networkType === 'cardano' ? getDerivationType(accountType) : undefined,
      device: { path: device.path, instance, state, useEmptyPassphrase },
    },
    connect,
  );
  if (!named.success) return new Error(named.error.message);

  const found = await callConnect<LinkAccountInfo>(connect, 'getAccountInfo', {
    descriptor: named.payload.descriptor,
    coin: networkSymbol,
    details: 'txs',
    ...(networkType === 'ethereum' && { protocols: ['erc4626'] }),
  });
  if (!found.success) return new Error(found.error.message);
  return {
    // An account found by discovery goes by the device's spelling, and the two must be the same one.
    accountInfo: { ...found.payload, ...named.payload },
    visible: true,
    deviceState,
    symbol: networkSymbol,
    index,
    accountType,
    path,
    backendType,
  };
}
