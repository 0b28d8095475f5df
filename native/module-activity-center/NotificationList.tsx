/*
 * Lists payment notifications in one virtualized list, the unseen ones above the seen ones.
 * Headings and payments are flattened into one array of rows, and the presence of a group field
 * tells the two kinds apart for recycling, keys and rendering.
 */
import { FlashList } from '@shopify/flash-list';
import type { TransactionNotification } from '@velto-common/toast-notifications';
import { Box, Text } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { NotificationRow } from './NotificationRow';

type Group = 'unseen' | 'seen';
type Row =
  { group: Group } | { notification: TransactionNotification; isFirst: boolean; isLast: boolean };

/**
 * An empty group yields no rows, so its heading vanishes too. Two unseen and one seen give five
 * rows: heading, first, last, heading, and one that is both first and last.
 */
const toRows = (group: Group, notifications: readonly TransactionNotification[]): Row[] =>
  notifications.length === 0
    ? []
    : [
        { group },
        ...notifications.map((notification, place) => ({
          notification,
          isFirst: place === 0,
          isLast: place === notifications.length - 1,
        })),
      ];

type NotificationListProps = {
  unseenNotifications: readonly TransactionNotification[];
  seenNotifications: readonly TransactionNotification[];
};

export const NotificationList = ({
  unseenNotifications,
  seenNotifications,
}: NotificationListProps) => (
  <FlashList
    data={[...toRows('unseen', unseenNotifications), ...toRows('seen', seenNotifications)]}
    getItemType={(row) => ('group' in row ? 'heading' : 'payment')}
    keyExtractor={(row) =>
      'group' in row ? row.group : `${row.notification.id}/${row.notification.txid}`
    }
    renderItem={({ item }) =>
      'group' in item ? (
        <Box paddingHorizontal="sp32" paddingTop="sp16" paddingBottom="sp8">
          <Text role="heading" variant="body-sm" color="contentSecondary">
            <Translation id={`moduleActivityCenter.notifications.${item.group}`} />
          </Text>
        </Box>
      ) : (
        <NotificationRow {...item} />
      )
    }
  />
);
