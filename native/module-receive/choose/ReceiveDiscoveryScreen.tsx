import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useSelector } from '@velto-common/redux-utils';
import { Box, Loader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useEffect } from 'react';

/** Goes back to the choice as soon as there is one. */
export function ReceiveDiscoveryScreen() {
  const navigation = useNavigation();
  const hasAccounts = useSelector(selectVisibleDeviceAccounts).length > 0;
  const isSearching = useSelector(selectHasRunningDiscovery);
  const isOver = hasAccounts || !isSearching;
  useEffect(() => {
    if (isOver && navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  }, [isOver, navigation]);
  return (
    <Screen isScrollable={false} header={<ScreenHeader closeActionType="close" />}>
      <Box flex={1} alignItems="center" justifyContent="center" testID="@receive/discovery">
        <Loader title={<Translation id="moduleReceive.discovery" />} />
      </Box>
    </Screen>
  );
}
