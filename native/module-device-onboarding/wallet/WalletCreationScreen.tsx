import { StackActions, useNavigation } from '@react-navigation/native';
import {
  selectDeviceId,
  selectIsConnectedDeviceUninitialized,
  selectIsDeviceBackupRequired,
  selectIsDeviceBackupUnfinished,
  selectIsDeviceInitialized,
} from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import {
  ContinueOnKorvelScreenContent,
  createAndBackupWalletThunk,
  isCancellation,
  useDeviceStep,
} from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import {
  DeviceOnboardingStackRoutes,
  useInterceptNativeNavigation,
} from '@velto-native/navigation';
import { useAtomValue, useSetAtom } from 'jotai';
import { useStore } from 'react-redux';
import { DeviceOnboardingScreenWithExitButton } from '../frames/screens';
import {
  backupTypeAtom,
  getBackupType,
  selectOfferedBackupTypes,
  walletParams,
} from './backupTypes';
import { newWalletDeviceAtom } from './newWalletDevice';

const selectIsWalletBackedUp = (state: RootState): boolean =>
  selectIsDeviceInitialized(state) &&
  !selectIsDeviceBackupRequired(state) &&
  !selectIsDeviceBackupUnfinished(state);

/** The device makes the wallet and shows its words; this phone never learns any of them. */
export function WalletCreationScreen() {
  useInterceptNativeNavigation();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { showAlert } = useAlert();
  const chosen = useAtomValue(backupTypeAtom);
  const setNewWalletDevice = useSetAtom(newWalletDeviceAtom);
  useDeviceStep(async (isWanted) => {
    const showSuccess = () =>
      navigation.dispatch(
        StackActions.replace(DeviceOnboardingStackRoutes.WalletCreatedSuccess, {
          flowType: 'create',
        }),
      );
    // Its user may have gone back while the device made the wallet.
    if (selectIsWalletBackedUp(getState())) return showSuccess();
    const deviceId = selectDeviceId(getState());
    setNewWalletDevice(deviceId);
    const type = getBackupType(chosen, selectOfferedBackupTypes(getState()));
    const outcome = await dispatch(createAndBackupWalletThunk({ params: walletParams[type] }));
    // Refused or called off in time: whatever wallet it has later is one that its user has recovered.
    const isWithoutWallet = selectIsConnectedDeviceUninitialized(getState());
    if (isWithoutWallet && selectDeviceId(getState()) === deviceId) setNewWalletDevice(undefined);
    if (!isWanted()) return;
    if (createAndBackupWalletThunk.fulfilled.match(outcome)) return showSuccess();
    // There may be a wallet, and no whole backup of it: that has a screen of its own.
    if (selectIsDeviceBackupUnfinished(getState())) return;
    const { code } = (outcome.payload ?? {}) as { code?: string };
    if (code === 'Device_Disconnected') return;
    if (!isCancellation(code) && code !== 'Failure_EntropyCheck')
      showAlert({
        pictogramVariant: 'critical',
        title: <Translation id="moduleDeviceOnboarding.walletCreationScreen.failure.title" />,
        description: (
          <Translation id="moduleDeviceOnboarding.walletCreationScreen.failure.description" />
        ),
        primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
      });
    navigation.goBack();
  });
  return (
    <DeviceOnboardingScreenWithExitButton isScrollable={false} isWalletBeingMade>
      <ContinueOnKorvelScreenContent titleTxKey="moduleDeviceOnboarding.walletCreationScreen.title" />
    </DeviceOnboardingScreenWithExitButton>
  );
}
