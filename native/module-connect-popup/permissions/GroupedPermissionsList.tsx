import type { Permission } from '@korvel/connect';
import {
  groupPermissionsByCoin,
  PERMISSION_PREVIEW_LIMIT,
  permissionIcons,
} from '@velto-common/connect-popup';
import { injectHasNetworkIcon } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import { getNetworkOptional } from '@velto-common/wallet-config';
import {
  AnimatedChevron,
  HStack,
  IconCircle,
  PressableOpacity,
  RowsCard,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Icon, NetworkIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useState } from 'react';

type Name = keyof typeof permissionIcons;
const texts = 'moduleConnectPopup.permissions';

export function GroupBadge({ coin }: { coin?: string }) {
  const { hasNetworkIcon } = useServices(injectHasNetworkIcon);
  const symbol = coin?.toLowerCase();
  if (symbol && hasNetworkIcon(symbol))
    return <NetworkIcon symbol={symbol as NetworkSymbol} size={24} />;
  return <IconCircle name={symbol ? 'coins' : 'circuitry'} size={24} />;
}

export const GroupName = ({ coin }: { coin?: string }) => (
  <Text variant="body-md-strong" style={{ flex: 1 }}>
    {coin ? (
      (getNetworkOptional(coin)?.name ?? coin.toUpperCase())
    ) : (
      <Translation id={`${texts}.device`} />
    )}
  </Text>
);

export const PermissionIcon = ({ permission }: { permission: Name }) => (
  <Icon name={permissionIcons[permission]} size="mediumLarge" color="contentSecondary" />
);

type PermissionsProps = { permissions: readonly Permission[] };

export function PermissionPreview({ permissions }: PermissionsProps) {
  const rest = permissions.length - PERMISSION_PREVIEW_LIMIT;
  return (
    <HStack spacing="sp8" alignItems="center">
      {permissions.slice(0, PERMISSION_PREVIEW_LIMIT).map(({ permission, coin }) => (
        <PermissionIcon key={`${permission} ${coin}`} permission={permission as Name} />
      ))}
      {rest > 0 && <Text variant="body-sm" color="contentSecondary">{`+${rest}`}</Text>}
    </HStack>
  );
}

type PermissionGroupProps = PermissionsProps & { coin?: string; defaultIsOpen: boolean };

function PermissionGroup({ coin, permissions, defaultIsOpen }: PermissionGroupProps) {
  const [isOpen, setIsOpen] = useState(defaultIsOpen);
  return (
    <VStack padding="sp16" spacing="sp12">
      <PressableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <HStack spacing="sp12" alignItems="center">
          <GroupBadge coin={coin} />
          <GroupName coin={coin} />
          {!isOpen && <PermissionPreview permissions={permissions} />}
          <AnimatedChevron isExpanded={isOpen} />
        </HStack>
      </PressableOpacity>
      {isOpen &&
        permissions.map(({ permission }) => (
          <HStack key={permission} spacing="sp12" alignItems="center">
            <PermissionIcon permission={permission as Name} />
            <Text variant="body-sm" style={{ flex: 1 }}>
              <Translation id={`${texts}.names.${permission as Name}`} />
            </Text>
          </HStack>
        ))}
    </VStack>
  );
}

/** What an app wants or has, coin by coin. */
export function GroupedPermissionsList({
  permissions,
  defaultIsOpen = true,
}: PermissionsProps & { defaultIsOpen?: boolean }) {
  if (!permissions.length)
    return (
      <Text variant="body-sm" color="contentSecondary">
        <Translation id={`${texts}.none`} />
      </Text>
    );
  return (
    <RowsCard testID="@connect-popup/permissions">
      {groupPermissionsByCoin(permissions).map((group) => (
        <PermissionGroup
          key={group.coin ?? '__device__'}
          coin={group.coin}
          permissions={group.permissions}
          defaultIsOpen={defaultIsOpen}
        />
      ))}
    </RowsCard>
  );
}
