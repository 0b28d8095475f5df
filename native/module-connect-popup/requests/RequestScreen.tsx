import { selectIsAwaitingDevice } from '@velto-common/connect-popup';
import { selectDeviceButtonRequestsCodes } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { BannerInline, Text, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelWrapper } from '@velto-native/device';
import { DeviceManager } from '@velto-native/device-manager';
import { Translation } from '@velto-native/intl';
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
  // The device may still ask about a payment of the user's own: confirmed here, that would be taken for this one.
  const isAskedOther = useSelector(selectIsAwaitingDevice) && hasButtonRequest;
  const isOnDevice = isDeviceAsked && hasButtonRequest && !isAskedOther;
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
        {isAskedOther && (
          <BannerInline
            intent="warning"
            title={<Translation id="moduleConnectPopup.deviceBusy" />}
            testID="@connect-popup/device-busy"
          />
        )}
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
