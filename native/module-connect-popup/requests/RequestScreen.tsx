import { selectDeviceButtonRequestsCodes } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { Text, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelWrapper } from '@velto-native/device';
import { DeviceManager } from '@velto-native/device-manager';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { DeviceDisplay } from '@velto-native/transaction-management';
import type { ReactNode } from 'react';
import { useEndRequest } from './useEndRequest';

type RequestScreenProps = {
  /** The app's own question: never a word of a stranger. */
  title: ReactNode;
  isDanger?: boolean;
  /** The device has been asked for this, and may want its user. */
  isDeviceAsked?: boolean;
  /** Where no call is in the popup. */
  onClose?: () => void;
  footer?: ReactNode;
  children?: ReactNode;
};

/** Every request looks like this: the question, who asks, what it is about, two answers. */
export function RequestScreen({
  title,
  isDanger = false,
  isDeviceAsked = false,
  onClose,
  footer,
  children,
}: RequestScreenProps) {
  const { close: closeCall } = useEndRequest();
  const close = onClose ?? closeCall;
  const hasButtonRequest = useSelector(selectDeviceButtonRequestsCodes).length > 0;
  const isOnDevice = isDeviceAsked && hasButtonRequest;
  const screen = (
    <Screen
      testID="@connect-popup"
      header={
        !isOnDevice && (
          <ScreenHeader
            closeActionType="close"
            closeAction={close}
            customContent={<DeviceManager />}
          />
        )
      }
      footer={!isOnDevice && footer}
    >
      <VStack spacing="sp16" paddingTop={isOnDevice ? 'sp24' : 0}>
        <Text
          role="heading"
          variant="headline-md"
          color={isDanger ? 'contentCritical' : 'contentPrimary'}
          testID="@connect-popup/title"
        >
          {title}
        </Text>
        {children}
      </VStack>
    </Screen>
  );
  return isOnDevice ? (
    <ConfirmOnKorvelWrapper
      closeActionType="close"
      closeAction={close}
      preview={<DeviceDisplay place="outside" />}
    >
      {screen}
    </ConfirmOnKorvelWrapper>
  ) : (
    screen
  );
}
