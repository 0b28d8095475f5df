import { useDispatch } from '@velto-common/redux-utils';
import { IconButton } from '@velto-native/atoms';
import { callOff } from '@velto-native/device-authorization';
import { useTranslate } from '@velto-native/intl';
import {
  ScreenHeader,
  useInterceptNativeNavigation,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';
import { useCallback } from 'react';

/** The device stops asking, and the user is back where he was. */
export function useCancelAuthorization(): () => void {
  const dispatch = useDispatch();
  const navigateToInitialScreen = useNavigateToInitialScreen();
  return useCallback(() => {
    dispatch(callOff);
    navigateToInitialScreen();
  }, [dispatch, navigateToInitialScreen]);
}

export function AuthorizeDeviceScreenHeader() {
  const { translate } = useTranslate();
  const cancel = useCancelAuthorization();
  useInterceptNativeNavigation({ onPress: cancel });
  return (
    <ScreenHeader
      leftIcon={
        <IconButton
          iconName="x"
          intent="neutral"
          priority="secondary"
          size="medium"
          accessibilityRole="button"
          accessibilityLabel={translate('generic.buttons.close')}
          testID="@passphrase/closeButton"
          onPress={cancel}
        />
      }
    />
  );
}
