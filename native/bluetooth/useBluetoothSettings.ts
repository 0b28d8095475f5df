import { openPhoneSettings } from './phoneSettings';

const settings = {
  openBluetoothSettings: () => openPhoneSettings('android.settings.BLUETOOTH_SETTINGS'),
  openLocationServicesSettings: () =>
    openPhoneSettings('android.settings.LOCATION_SOURCE_SETTINGS'),
};

export const useBluetoothSettings = () => settings;
