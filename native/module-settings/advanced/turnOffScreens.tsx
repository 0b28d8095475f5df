import { useNavigation } from '@react-navigation/native';
import {
  setCheckFirmwareAuthenticityEnabled,
  setDeviceAuthenticityCheckEnabled,
} from '@velto-common/app-settings';
import { useDispatch } from '@velto-common/redux-utils';
import { IconList, IconListTextItem, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ChoiceFooter, Screen, ScreenHeader } from '@velto-native/navigation';
import type { ReactNode } from 'react';

type TurnOffCheckScreenContentProps = { title: ReactNode; onConfirm: () => void };

/** Says what is given up, and leads back whatever is chosen. */
function TurnOffCheckScreenContent({ title, onConfirm }: TurnOffCheckScreenContentProps) {
  const navigation = useNavigation();
  const turnOff = () => {
    onConfirm();
    navigation.goBack();
  };
  return (
    <Screen
      header={<ScreenHeader closeActionType="close" />}
      footer={
        <ChoiceFooter
          primary={{
            onPress: () => navigation.goBack(),
            testID: '@settings/turn-off-check/keep',
            children: <Translation id="moduleSettings.advanced.authenticityChecks.keep" />,
          }}
          secondary={{
            intent: 'critical',
            onPress: turnOff,
            testID: '@settings/turn-off-check/confirm',
            children: <Translation id="moduleSettings.advanced.authenticityChecks.turnOff" />,
          }}
        />
      }
    >
      <VStack flex={1} justifyContent="center" spacing="sp32">
        <PictogramTitleHeader
          variant="critical"
          titleVariant="headline-md"
          title={title}
          subtitle={<Translation id="moduleSettings.advanced.authenticityChecks.warning" />}
        />
        <IconList iconIntent="critical">
          <IconListTextItem icon="detective">
            <Translation id="moduleSettings.advanced.authenticityChecks.risk" />
          </IconListTextItem>
          <IconListTextItem icon="lifebuoy">
            <Translation id="moduleSettings.advanced.authenticityChecks.neverAsked" />
          </IconListTextItem>
        </IconList>
      </VStack>
    </Screen>
  );
}

export function TurnOffFirmwareAuthenticityCheckScreen() {
  const dispatch = useDispatch();
  return (
    <TurnOffCheckScreenContent
      title={<Translation id="moduleSettings.advanced.authenticityChecks.firmware.turnOffTitle" />}
      onConfirm={() => dispatch(setCheckFirmwareAuthenticityEnabled(false))}
    />
  );
}

export function TurnOffDeviceAuthenticityCheckScreen() {
  const dispatch = useDispatch();
  return (
    <TurnOffCheckScreenContent
      title={<Translation id="moduleSettings.advanced.authenticityChecks.device.turnOffTitle" />}
      onConfirm={() => dispatch(setDeviceAuthenticityCheckEnabled(false))}
    />
  );
}
