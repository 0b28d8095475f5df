import { AlarmContent, Button, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import type { ReactNode } from 'react';

const ADVICE = [
  { id: 'unplug', icon: 'plugs' },
  { id: 'sendNothing', icon: 'prohibit' },
  { id: 'getHelp', icon: 'lifebuoy' },
] as const;

export const CloseButton = ({ handleClose }: { handleClose: () => void }) => (
  <Button
    intent="critical"
    priority="secondary"
    isFullWidth
    onPress={handleClose}
    testID="@device-compromised/close"
  >
    <Translation id="generic.buttons.close" />
  </Button>
);

/** Without a way to close it there is no control for that either. */
export const AlarmHeader = ({ handleClose }: { handleClose?: () => void }) =>
  handleClose ? (
    <ScreenHeader closeActionType="close" closeAction={handleClose} />
  ) : (
    <ScreenHeader leftIcon={null} />
  );

type Props = {
  contactSupportUrl: string;
  screenHeaderContent: ReactNode;
  closeButtonContent?: ReactNode;
  subtitleContent: ReactNode;
};

/** The order first, then the reason, then what to do about it. */
export function DeviceCompromisedModalContent({
  contactSupportUrl,
  screenHeaderContent,
  closeButtonContent,
  subtitleContent,
}: Props) {
  const openLink = useOpenLink();
  return (
    <Screen
      testID="@device-compromised"
      header={screenHeaderContent}
      footer={
        <VStack spacing="sp12">
          <Button
            intent="critical"
            iconRight="arrowSquareOut"
            isFullWidth
            onPress={() => openLink(contactSupportUrl)}
            testID="@device-compromised/support"
          >
            <Translation id="moduleAuthenticityChecks.deviceCompromised.supportButton" />
          </Button>
          {closeButtonContent}
        </VStack>
      }
    >
      <AlarmContent
        icon="shieldWarning"
        title={<Translation id="moduleAuthenticityChecks.deviceCompromised.title" />}
        subtitle={subtitleContent}
        borderColor="elementBorderCriticalSofter"
        advice={ADVICE.map(({ id, icon }) => ({
          icon,
          text: <Translation id={`moduleAuthenticityChecks.deviceCompromised.advice.${id}`} />,
        }))}
      />
    </Screen>
  );
}
