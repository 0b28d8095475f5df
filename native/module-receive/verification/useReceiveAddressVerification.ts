import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectDevices, selectIsDeviceConnected, selectSelectedDevice } from '@velto-common/device';
import { type RootState, useSelector, useServices } from '@velto-common/redux-utils';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import {
  findAccountDevice,
  getAddressForNetworkType,
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
} from '@velto-common/wallet-utils';
import { useAlert } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useIsThere } from '@velto-native/hooks';
import { type TranslationKey, useTranslate } from '@velto-native/intl';
import { useSetAtom } from 'jotai';
import { useStore } from 'react-redux';
import { selectReceiveAddress } from '../accountAddresses';
import { addressCheckedAtom } from './checkedAddresses';
import {
  type AddressVerificationResult,
  AddressVerificationResultType,
  verifyReceiveAddress,
} from './verifyReceiveAddress';

const getCardanoOptions = (account: Account, path: string) =>
  account.networkType === 'cardano'
    ? {
        addressParameters: getAddressParameters(account, path),
        protocolMagic: getProtocolMagic(account.symbol),
        networkId: getNetworkId(),
        derivationType: getDerivationType(account.accountType),
      }
    : undefined;

/** With the wallet that the account belongs to: another device or passphrase has other addresses. */
export function selectDeviceOfAccount(state: RootState, accountKey: AccountKey) {
  const account = selectAccountByKey(state, accountKey);
  const own = account && findAccountDevice(account, selectDevices(state));
  return own ?? selectSelectedDevice(state);
}

/** The library compares by itself, before the device shows anything. */
const isForeignAddress = (result: AddressVerificationResult): boolean =>
  result.type === AddressVerificationResultType.Unexpected &&
  result.error.message === 'Addresses do not match';

/** Has the device show an address of the account, and tells what came of it. */
export function useReceiveAddressVerification(accountKey: AccountKey, addressPath: string) {
  const navigation = useNavigation();
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const store = useStore<RootState>();
  const isThere = useIsThere();
  const setAddressChecked = useSetAtom(addressCheckedAtom);
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const address = useSelector((state) => selectReceiveAddress(state, accountKey, addressPath));
  const device = useSelector((state) => selectDeviceOfAccount(state, accountKey));

  const tell = (id: 'refused' | 'otherPassphrase' | 'failed') =>
    showAlert({
      pictogramVariant: id === 'refused' ? 'critical' : 'warning',
      title: translate(`moduleReceive.verificationAlerts.${id}.title`),
      description: translate(
        `moduleReceive.verificationAlerts.${id}.description` as TranslationKey,
      ),
      primaryButtonTitle: translate('generic.buttons.gotIt'),
    });

  const react = (result: AddressVerificationResult, shown: string) => {
    if (isForeignAddress(result)) {
      setAddressChecked({ accountKey, address: shown, check: 'foreign' });
      return;
    }
    switch (result.type) {
      case AddressVerificationResultType.Success:
        setAddressChecked({ accountKey, address: shown, check: 'confirmed' });
        analytics.report({ type: events.receiveAddressConfirmOnKorvelEvent.name });
        return;
      case AddressVerificationResultType.ActionCancelled:
        return tell('refused');
      case AddressVerificationResultType.PassphraseIncorrect:
        return tell('otherPassphrase');
      case AddressVerificationResultType.Silent:
        return;
      case AddressVerificationResultType.DeviceAccessError:
        // A place in the queue that the user gave up needs no words, a device that has left does.
        return selectIsDeviceConnected(store.getState()) ? undefined : tell('failed');
      default:
        return tell('failed');
    }
  };

  const verifyAddressOnDevice = async () => {
    if (account && device && address) {
      const result = await verifyReceiveAddress(() =>
        getAddressForNetworkType({
          device,
          networkType: account.networkType,
          path: addressPath,
          coin: account.symbol,
          showOnKorvel: true,
          address: address.address,
          cardano: getCardanoOptions(account, addressPath),
        }),
      );
      react(result, address.address);
    }
    // A slow device may end its call long after the user has gone back.
    if (isThere.current) navigation.getParent()?.goBack();
  };

  return { verifyAddressOnDevice, address: address?.address };
}
