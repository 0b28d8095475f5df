/*
 * Fills the notifications tab with the payments that are not taken for phishing, split into unseen
 * and seen. Fiat rates are fetched for the accounts concerned, since the phishing selector judges
 * by value; as rates arrive, the selection can change and the list follows. Token metadata is
 * provided around the list for the tokens in it. Leaving the tab or screen marks everything as
 * seen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { selectAccounts } from '@velto-common/accounts';
import {
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import {
  getSeenAndUnseenNotifications,
  notificationsActions,
  selectTransactionNotifications,
} from '@velto-common/toast-notifications';
import { selectNonPhishingTransactionNotifications } from '@velto-common/transactions';
import { CenteredTitleHeader, Pictogram, VStack } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { TokenMetadataProvider } from '@velto-native/tokens';
import { useFetchMissingTransactionFiatRates } from '@velto-native/transactions';
import { useCallback, useMemo } from 'react';
import { NotificationList } from './NotificationList';
import { notificationsToTokenMetadataSources } from './notificationFields';

type ActivityCenterEmptyStateProps = { titleId: TranslationKey; subtitleId: TranslationKey };

export const ActivityCenterEmptyState = ({
  titleId,
  subtitleId,
}: ActivityCenterEmptyStateProps) => (
  <VStack flex={1} spacing="sp24" padding="sp24" alignItems="center" justifyContent="center">
    <Pictogram variant="info" icon="bellZ" />
    <CenteredTitleHeader
      titleVariant="headline-md"
      title={<Translation id={titleId} />}
      subtitle={<Translation id={subtitleId} />}
    />
  </VStack>
);

/** What was shown counts as seen once the screen is left: until then the order stands still. */
function useMarkAsSeenWhenLeaving() {
  const dispatch = useDispatch();
  // The effect does nothing on focus and only returns a cleanup, which runs on blur and on
  // unmount. useCallback is essential: with a new function on each render the cleanup would run
  // each time, and notifications would turn seen while still being looked at.
  useFocusEffect(
    useCallback(() => () => void dispatch(notificationsActions.resetUnseen()), [dispatch]),
  );
}

/**
 * Starts from all transaction notifications, not the filtered ones, because the filter depends on
 * the rates that these keys are used to fetch. An account appears once however many notifications
 * it has. Memoizing keeps the array's identity while its inputs stay the same, as useSelector
 * compares by reference.
 */
const selectNotifiedAccountKeys = createWeakMapSelector.withTypes<RootState>()(
  [selectAccounts, selectTransactionNotifications],
  (accounts, notifications) =>
    accounts
      .filter(({ symbol, descriptor }) =>
        notifications.some((one) => one.symbol === symbol && one.descriptor === descriptor),
      )
      .map(({ key }) => key),
);

export function NotificationsTabContent() {
  useMarkAsSeenWhenLeaving();
  // Whether a payment is suspicious shows by what it was worth.
  useFetchMissingTransactionFiatRates({ accountKeys: useSelector(selectNotifiedAccountKeys) });
  const notifications = useSelector(selectNonPhishingTransactionNotifications);
  // Memoized so that the provider gets a new sources array only when the notifications change.
  const sources = useMemo(
    () => notificationsToTokenMetadataSources(notifications),
    [notifications],
  );
  // Comes after all the hooks, which must run in the same order on each render. The list is also
  // empty when every notification was filtered out as phishing.
  if (!notifications.length)
    return (
      <ActivityCenterEmptyState
        titleId="moduleActivityCenter.notifications.empty.title"
        subtitleId="moduleActivityCenter.notifications.empty.subtitle"
      />
    );
  const { seenNotifications, unseenNotifications } = getSeenAndUnseenNotifications(notifications);
  return (
    <TokenMetadataProvider sources={sources}>
      <NotificationList
        unseenNotifications={unseenNotifications}
        seenNotifications={seenNotifications}
      />
    </TokenMetadataProvider>
  );
}
