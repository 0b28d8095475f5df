import { useNavigation } from '@react-navigation/native';
import { selectIsDeviceBackupRequired, selectIsDeviceBackupUnfinished } from '@velto-common/device';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { PressableOpacity, Text } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';

function selectMissingBackup(state: RootState): 'failed' | 'required' | undefined {
  if (selectIsDeviceBackupUnfinished(state)) return 'failed';
  return selectIsDeviceBackupRequired(state) ? 'required' : undefined;
}

const bannerStyle = prepareNativeStyle<{ isCritical: boolean }>(
  ({ colors, borders, spacings }, { isCritical }) => ({
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    gap: spacings.sp8,
    marginHorizontal: spacings.sp16,
    marginBottom: spacings.sp8,
    paddingHorizontal: spacings.sp16,
    paddingVertical: spacings.sp8,
    borderRadius: borders.radii.r12,
    backgroundColor: isCritical
      ? colors.elementFillCriticalSofter
      : colors.elementFillWarningSofter,
  }),
);

/** Stays for as long as nothing but the device itself holds the wallet, and leads to the way out. */
export function BackupBanner() {
  const navigation = useNavigation();
  const { applyStyle } = useNativeStyles();
  const missing = useSelector(selectMissingBackup);
  if (!missing) return null;
  const isCritical = missing === 'failed';
  const color = isCritical ? 'contentCritical' : 'contentWarning';
  const open = () =>
    isCritical
      ? navigation.navigate(RootStackRoutes.BackupFailedModal)
      : navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
          screen: DeviceSettingsStackRoutes.DeviceMakeBackupStack,
        });
  return (
    <PressableOpacity
      accessibilityRole="button"
      onPress={open}
      style={applyStyle(bannerStyle, { isCritical })}
      testID={`@banner/backup-${missing}`}
    >
      <Icon name="warning" size="medium" color={color} />
      <Text variant="body-sm-strong" color={color} style={{ flex: 1 }}>
        <Translation
          id={
            isCritical
              ? 'moduleDeviceOnboarding.backupFailedModal.title'
              : 'moduleDeviceOnboarding.backupNotSetSheet.title'
          }
        />
      </Text>
      <Icon name="caretRight" size="medium" color={color} />
    </PressableOpacity>
  );
}
