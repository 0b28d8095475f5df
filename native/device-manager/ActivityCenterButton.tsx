import { useNavigation } from '@react-navigation/native';
import { IconButton } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { ActivityCenterStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { View } from 'react-native';

export function NotificationDot() {
  const { colors, borders } = useNativeStyles().utils;
  return (
    <View
      style={{
        width: 8,
        height: 8,
        borderRadius: 4,
        backgroundColor: colors.elementFillCriticalBold,
        outlineWidth: borders.widths.large,
        outlineStyle: 'solid',
        outlineColor: colors.surfaceFillAction,
      }}
    />
  );
}

export function ActivityCenterButton({
  hasUnseenNotifications,
}: {
  hasUnseenNotifications: boolean;
}) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  return (
    <View>
      <IconButton
        iconName="bellZ"
        intent="neutral"
        priority="secondary"
        accessibilityLabel={translate(
          hasUnseenNotifications ? 'deviceManager.activityUnseen' : 'deviceManager.activity',
        )}
        onPress={() =>
          navigation.navigate(RootStackRoutes.ActivityCenterStack, {
            screen: ActivityCenterStackRoutes.ActivityCenter,
          })
        }
        testID="@device-manager/activity"
      />
      {hasUnseenNotifications && (
        <View pointerEvents="none" style={{ position: 'absolute', top: 8, right: 8 }}>
          <NotificationDot />
        </View>
      )}
    </View>
  );
}
