import {
  type ConnectAppPermission,
  connectPopupActions,
  selectConnectAppPermissions,
} from '@velto-common/connect-popup';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  AnimatedChevron,
  Box,
  Button,
  Card,
  CardDivider,
  HStack,
  PictogramTitleHeader,
  PressableOpacity,
  TouchableSwitchRow,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useIsTextLarge } from '@velto-native/theme';
import { useState } from 'react';
import { Origin } from '../asker/Asker';
import { ConnectAppIcon } from '../asker/ConnectAppIcon';
import { PermissionPreview } from './GroupedPermissionsList';
import { RememberedPermissions } from './RememberedPermissions';

const texts = 'moduleConnectPopup.apps';

/** One app with what it may do. */
function PermissionDetailCard({ entry }: { entry: ConnectAppPermission }) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const isTextLarge = useIsTextLarge();
  const { origin, allowedPermissions, silentMode } = entry;
  return (
    <Card noPadding testID="@connect-popup/app">
      <PressableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <HStack padding="sp16" spacing="sp12" alignItems="center">
          {!isTextLarge && <ConnectAppIcon />}
          <VStack flex={1} spacing="sp4">
            <Origin origin={origin} />
            {!isOpen && <PermissionPreview permissions={allowedPermissions} />}
          </VStack>
          <AnimatedChevron isExpanded={isOpen} />
        </HStack>
      </PressableOpacity>
      {isOpen && (
        <>
          <CardDivider horizontalPadding={0} />
          <RememberedPermissions entry={entry} />
          <CardDivider horizontalPadding={0} />
          <Box padding="sp16">
            <TouchableSwitchRow
              text={<Translation id={`${texts}.silent`} />}
              description={<Translation id={`${texts}.silentNote`} />}
              isChecked={silentMode}
              onChange={(isSilent) =>
                dispatch(connectPopupActions.setAppSilentMode({ origin, silentMode: isSilent }))
              }
              testID="@connect-popup/silent"
            />
          </Box>
          <Box padding="sp16" paddingTop={0}>
            <Button
              size="medium"
              intent="critical"
              priority="secondary"
              onPress={() => dispatch(connectPopupActions.forgetAppPermissions({ origin }))}
              testID="@connect-popup/forget"
            >
              <Translation id={`${texts}.forget`} />
            </Button>
          </Box>
        </>
      )}
    </Card>
  );
}

/** The apps that the user doesn't want to be asked about again. */
export function ConnectPermissionsScreen() {
  const apps = useSelector(selectConnectAppPermissions);
  return (
    <Screen
      testID="@connect-popup/apps"
      header={
        <ScreenHeader
          closeActionType="close"
          title={<Translation id="moduleConnectPopup.korvelConnect.title" />}
        />
      }
    >
      {apps.length ? (
        <VStack spacing="sp12">
          {apps.map((entry) => (
            <PermissionDetailCard key={entry.origin} entry={entry} />
          ))}
        </VStack>
      ) : (
        <Box flex={1} justifyContent="center">
          <PictogramTitleHeader
            variant="info"
            title={<Translation id="moduleConnectPopup.noConnectedApps" />}
            subtitle={<Translation id="moduleConnectPopup.noConnectedAppsDescription" />}
          />
        </Box>
      )}
    </Screen>
  );
}
