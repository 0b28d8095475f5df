import { useToast } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useCallback } from 'react';
import { type DeviceAnswer, useAskDevice } from './askDevice';
import { learnWhatIsLeft } from './walletSetup';

/** The device shows the words of its wallet, which it does only once. */
export function useMakeBackup(): () => Promise<DeviceAnswer> {
  const askDevice = useAskDevice();
  const { showToast } = useToast();
  return useCallback(async () => {
    const answer = await askDevice(async (connect, device) => {
      const backup = await connect.backupDevice({ device });
      if (!backup.success) await learnWhatIsLeft(device);
      return backup;
    });
    if (answer.outcome === 'success')
      showToast({
        intent: 'brand',
        icon: 'check',
        message: <Translation id="moduleDeviceOnboarding.backupNotSetSheet.done" />,
      });
    return answer;
  }, [askDevice, showToast]);
}
