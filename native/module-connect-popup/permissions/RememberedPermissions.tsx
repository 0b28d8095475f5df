import {
  type ConnectAppPermission,
  connectPopupActions,
  groupPermissionsByCoin,
  type permissionIcons,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { HStack, IconButton, Text, VStack } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { GroupBadge, GroupName, PermissionIcon } from './GroupedPermissionsList';

type Name = keyof typeof permissionIcons;
const texts = 'moduleConnectPopup.permissions';

/** Each of them can be taken back by itself. */
export function RememberedPermissions({ entry }: { entry: ConnectAppPermission }) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { origin, allowedPermissions } = entry;
  return (
    <VStack padding="sp16" spacing="sp16">
      {groupPermissionsByCoin(allowedPermissions).map(({ coin, permissions }) => (
        <VStack key={coin ?? '__device__'} spacing="sp8">
          <HStack spacing="sp12" alignItems="center">
            <GroupBadge coin={coin} />
            <GroupName coin={coin} />
          </HStack>
          {permissions.map((permission) => {
            const name = translate(`${texts}.names.${permission.permission as Name}`);
            return (
              <HStack key={permission.permission} spacing="sp12" alignItems="center">
                <PermissionIcon permission={permission.permission as Name} />
                <Text variant="body-sm" style={{ flex: 1 }}>
                  {name}
                </Text>
                <IconButton
                  iconName="x"
                  size="small"
                  intent="neutral"
                  priority="secondary"
                  accessibilityLabel={translate(`${texts}.takeBack`, { name })}
                  onPress={() =>
                    dispatch(connectPopupActions.forgetAppPermission({ origin, permission }))
                  }
                />
              </HStack>
            );
          })}
        </VStack>
      ))}
    </VStack>
  );
}
