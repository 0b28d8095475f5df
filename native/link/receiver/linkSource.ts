import { Linking } from 'react-native';
import type { LinkSource } from './types';

export const linkSource: LinkSource = {
  follow(tell) {
    let starting: string | null = null;
    Linking.getInitialURL().then(
      (url) => {
        starting = url;
        if (url) tell({ url, isStarting: true });
      },
      () => {}, // then there was none
    );
    Linking.addEventListener('url', ({ url }) => {
      // Some phones tell the link that started the app in both ways.
      const isTold = url === starting;
      starting = null;
      if (!isTold) tell({ url, isStarting: false });
    });
  },
};
