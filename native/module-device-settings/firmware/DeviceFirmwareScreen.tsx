/*
 * Shows the firmware that the device runs, a newer release if one is needed, and a choice of
 * language. The offer from getNeededRelease decides whether the footer, the new version and the
 * changelog appear, and which banner does. Confirming opens a sheet that leads to the update stack
 * or to the backup check; in bootloader mode the sheet is skipped. The language card works apart
 * from this and hands the choice to useFirmwareLanguage.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import {
  selectDeviceFirmwareVersion,
  selectHasBitcoinOnlyFirmware,
  selectIsDeviceInBootloader,
  selectSelectedDevice,
} from '@velto-common/device';
import { createWeakMapSelector, type RootState, useSelector } from '@velto-common/redux-utils';
import { LANGUAGES } from '@velto-common/wallet-constants';
import {
  BannerInline,
  DetailRow,
  RowsCard,
  Select,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import {
  ConfirmBottomSheet,
  ConfirmFirmwareUpdateScreenFooter,
  FirmwareChangelogButton,
  getNeededRelease,
  selectIsFirmwareUpdateFeatureEnabled,
} from '@velto-native/firmware';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  type DeviceSettingsStackParamList,
  DeviceSettingsStackRoutes,
  DynamicScreenHeader,
  RootStackRoutes,
  Screen,
} from '@velto-native/navigation';
import { selectCanCheckBackup, useNavigateToCheckBackup } from '../checkBackup/checkBackup';
import { type FirmwareLanguage, useFirmwareLanguage } from './useFirmwareLanguage';

type Route = RouteProp<DeviceSettingsStackParamList, DeviceSettingsStackRoutes.DeviceFirmware>;

/** English is built in; the others come with the release that the device runs. */
const selectLanguages = createWeakMapSelector.withTypes<RootState>()(
  [selectSelectedDevice],
  (device) => {
    // Translations are read only from an acquired device. Any other device, or none, leaves just
    // en-US, and LanguageCard then shows nothing.
    const translations = device?.type === 'acquired' ? device.availableTranslations : {};
    const codes = ['en-US', ...Object.keys(translations ?? {})];
    // The set keeps the first en-US and drops a second one, so English stays on top. Codes that
    // LANGUAGES lacks must go before the map reads their names: en-US, de-DE, en-US and an unknown
    // code become en-US and de-DE, provided LANGUAGES has both.
    return [...new Set(codes)]
      .filter((code): code is FirmwareLanguage => Object.hasOwn(LANGUAGES, code))
      .map((value) => ({ value, label: LANGUAGES[value].name }));
  },
);

function LanguageCard() {
  const { translate } = useTranslate();
  const languages = useSelector(selectLanguages);
  const language = useSelector(selectSelectedDevice)?.features?.language as FirmwareLanguage;
  const { changeFirmwareLanguage } = useFirmwareLanguage();
  // Has to stand after the hooks, since React needs the same hooks on every render.
  if (languages.length < 2) return null;
  return (
    <Select
      title={translate('moduleDeviceSettings.firmware.language')}
      value={language ?? 'en-US'}
      items={languages}
      onSelectItem={(chosen) => {
        // Choosing the current language again doesn't trouble the device. The test uses the value
        // that the device reports, not the en-US fallback, so picking en-US while it reports none
        // still starts the change.
        if (chosen !== language) changeFirmwareLanguage(chosen);
      }}
      testID="@device-firmware/language"
    />
  );
}

/** Which firmware runs, which is offered, and the language that it speaks. */
export function DeviceFirmwareScreen() {
  const navigation = useNavigation();
  const { closeActionType = 'back' } = useRoute<Route>().params ?? {};
  const { translate } = useTranslate();
  const device = useSelector(selectSelectedDevice);
  const version = useSelector(selectDeviceFirmwareVersion);
  const isBitcoinOnly = useSelector(selectHasBitcoinOnlyFirmware);
  const isInBootloader = useSelector(selectIsDeviceInBootloader);
  const isFeatureEnabled = useSelector(selectIsFirmwareUpdateFeatureEnabled);
  const canCheckBackup = useSelector(selectCanCheckBackup);
  const { navigateToCheckBackup } = useNavigateToCheckBackup();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const offer = getNeededRelease(device);
  const isUpdateOffered = offer !== undefined;
  // A version of [2, 12, 0] becomes 2.12.0. Without an offer the string is empty, and its row
  // isn't rendered.
  const newVersion = offer?.release.version.join('.') ?? '';
  // Called from the sheet or, in bootloader mode, straight from the footer with no sheet open. The
  // sheet is closed first so that it doesn't stay over the next screen.
  const update = () => {
    closeModal();
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
      screen: DeviceSettingsStackRoutes.FirmwareUpdateStack,
    });
  };
  const checkBackup = () => {
    closeModal();
    navigateToCheckBackup();
  };
  // A device that has only its bootloader running can't check a backup.
  const confirm = isInBootloader ? update : openModal;
  // In bootloader mode the running version and the language card are left out. The sheet gets
  // onCheckBackup only while selectCanCheckBackup holds; undefined tells it that there is no check
  // to offer.
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="moduleDeviceSettings.firmware.title" />}
          closeActionType={closeActionType}
        />
      }
      footer={
        isUpdateOffered && <ConfirmFirmwareUpdateScreenFooter onUpdateConfirmation={confirm} />
      }
    >
      <VStack spacing="sp16">
        <RowsCard>
          {!isInBootloader && (
            <DetailRow label={<Translation id="moduleDeviceSettings.firmware.version" />}>
              {version ?? ''}
            </DetailRow>
          )}
          <DetailRow label={<Translation id="moduleDeviceSettings.firmware.kind" />}>
            {translate(
              `moduleDeviceSettings.firmware.${isBitcoinOnly ? 'bitcoinOnly' : 'universal'}`,
            )}
          </DetailRow>
          {isUpdateOffered && (
            <DetailRow label={<Translation id="moduleDeviceSettings.firmware.newVersion" />}>
              {newVersion}
            </DetailRow>
          )}
        </RowsCard>
        {isUpdateOffered ? (
          <BannerInline
            intent={isFeatureEnabled ? 'info' : 'warning'}
            title={
              <Translation
                id={`moduleDeviceSettings.firmware.${isFeatureEnabled ? 'updateReady' : 'updatePaused'}`}
              />
            }
          />
        ) : (
          <BannerInline
            intent="brand"
            iconName="checkCircle"
            title={<Translation id="moduleDeviceSettings.firmware.upToDate" />}
          />
        )}
        {isUpdateOffered && <FirmwareChangelogButton />}
        {!isInBootloader && <LanguageCard />}
      </VStack>
      <ConfirmBottomSheet
        ref={bottomSheetRef}
        onConfirm={update}
        onCheckBackup={canCheckBackup ? checkBackup : undefined}
      />
    </Screen>
  );
}
