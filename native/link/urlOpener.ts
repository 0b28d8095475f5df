import { Linking } from 'react-native';

export type UrlOpener = {
  canOpen: (url: string) => Promise<boolean>;
  open: (url: string) => Promise<unknown>;
};

export const urlOpener: UrlOpener = {
  canOpen: (url) => Linking.canOpenURL(url),
  open: (url) => Linking.openURL(url),
};
