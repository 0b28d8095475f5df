import { Linking } from 'react-native';

/** The phone's page about this app, where its permissions are. Nothing where there is no such page. */
export const openAppSettings: (() => void) | undefined = () => {
  Linking.openSettings();
};
