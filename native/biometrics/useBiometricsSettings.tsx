import { useDispatch } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useCallback } from 'react';
import { BiometricsToggleResult } from './biometricsTypes';
import { toggleBiometricsSettingsThunk } from './commands';

export function useBiometricsSettings() {
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  const toggleBiometricsOption = useCallback(async () => {
    const { payload } = await dispatch(toggleBiometricsSettingsThunk());
    if (payload === BiometricsToggleResult.BiometricsNotAvailable)
      await new Promise<void>((resolve) =>
        showAlert({
          pictogramVariant: 'warning',
          title: <Translation id="biometrics.biometricsUnavailableAlert.title" />,
          description: <Translation id="biometrics.biometricsUnavailableAlert.description" />,
          primaryButtonTitle: <Translation id="generic.buttons.cancel" />,
          onPressPrimaryButton: () => resolve(),
          onUnanswered: resolve,
        }),
      );
    return payload;
  }, [dispatch, showAlert]);
  return { toggleBiometricsOption };
}
