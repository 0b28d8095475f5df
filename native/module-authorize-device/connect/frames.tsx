import { DEVICE, KorvelConnect } from '@korvel/connect';
import { useFocusEffect } from '@react-navigation/native';
import { selectIsDeviceAuthorized } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { ConnectDeviceScreenHeader } from '@velto-native/device-authorization';
import { type CloseActionType, Screen, useNavigateToInitialScreen } from '@velto-native/navigation';
import { type ReactNode, useCallback } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type ViewProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  shouldDisplayCancelButton?: boolean;
};

/** From edge to edge, for pictures. */
export const ConnectDeviceScreenView = ({
  children,
  style,
  shouldDisplayCancelButton,
}: ViewProps) => (
  <Screen
    isScrollable={false}
    hasBottomInset={false}
    noHorizontalPadding
    noBottomPadding
    header={<ConnectDeviceScreenHeader shouldDisplayCancelButton={shouldDisplayCancelButton} />}
  >
    <View style={[{ flex: 1 }, style]}>{children}</View>
  </Screen>
);

type ScreenProps = { closeActionType: CloseActionType; children: ReactNode };

/** Has done its work when a device comes that the app knows. */
export function ConnectDeviceScreen({ closeActionType, children }: ScreenProps) {
  const isAuthorized = useSelector(selectIsDeviceAuthorized);
  const navigateToInitialScreen = useNavigateToInitialScreen();
  useFocusEffect(
    useCallback(() => {
      const onConnect = () => {
        if (isAuthorized) navigateToInitialScreen();
      };
      KorvelConnect.on(DEVICE.CONNECT, onConnect);
      return () => KorvelConnect.off(DEVICE.CONNECT, onConnect);
    }, [isAuthorized, navigateToInitialScreen]),
  );
  return (
    <Screen
      isScrollable={false}
      header={<ConnectDeviceScreenHeader closeActionType={closeActionType} />}
    >
      {children}
    </Screen>
  );
}
