import { useNavigation } from '@react-navigation/native';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { useDeviceReadyEvents } from '@velto-native/device-authorization';
import { useTranslate } from '@velto-native/intl';
import { RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { signThunk, verifyThunk } from './messageCommands';
import type { SignatureFormat } from './signatureFormats';

/** Runs a call behind the screen that leads to the device. False: the user gave up before. */
function useBehindDevice() {
  const navigation = useNavigation();
  const { waitForDevice } = useDeviceReadyEvents();
  return useCallback(
    async <Result>(call: () => Promise<Result>): Promise<Result | false> => {
      // Listening first: the word that the device is ready comes once, perhaps at once.
      const isReady = waitForDevice();
      navigation.navigate(RootStackRoutes.SignAndVerifyStack);
      if (!(await isReady)) return false;
      try {
        return await call();
      } finally {
        if (navigation.canGoBack()) navigation.goBack();
      }
    },
    [navigation, waitForDevice],
  );
}

export type SignRequest = {
  account: Account;
  format: SignatureFormat;
  path: string | number[];
  message: string;
  hex: boolean;
};

export function useSignMessage() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const behindDevice = useBehindDevice();
  return ({ account, path, message, hex, format }: SignRequest) =>
    behindDevice(() =>
      signThunk(
        account,
        path,
        message,
        hex,
        format === 'electrum',
        format === 'cose',
      )(dispatch, getState),
    );
}

export type VerifyRequest = {
  account: Account;
  address: string;
  message: string;
  signature: string;
};
export type VerifyResult = 'verified' | 'failed' | 'cancelled';

/** The user knows by himself what happened. */
const QUIET_CODES = ['Failure_ActionCancelled', 'Failure_PinCancelled', 'Method_Cancel'];

export function useTellDeviceFailure() {
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  return ({ code, message }: { code: string; message: string }) => {
    if (QUIET_CODES.includes(code)) return;
    showAlert({
      pictogramVariant: 'warning',
      title: translate('moduleAccountManagement.signAndVerify.deviceFailed'),
      description: message,
      primaryButtonTitle: translate('generic.buttons.gotIt'),
      testID: '@signVerify/device-failed',
    });
  };
}

export function useVerifyMessage() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const behindDevice = useBehindDevice();
  const tellFailure = useTellDeviceFailure();
  return async ({ account, address, message, signature }: VerifyRequest): Promise<VerifyResult> => {
    const answer = await behindDevice(() =>
      verifyThunk(account, address, message, signature)(dispatch, getState),
    );
    if (!answer) return 'cancelled';
    if (answer.success) return answer.payload;
    tellFailure(answer.error);
    return 'cancelled';
  };
}
