import { type NavigationAction, StackActions } from '@react-navigation/native';
import { getNetworkType } from '@velto-common/wallet-config';
import { type Alert, useAlert } from '@velto-native/alerts';
import { AccountsImportStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';

export type ImportErrorType =
  'invalidXpub' | 'invalidReceiveAddress' | 'networkError' | 'unknownError';

type ImportError = Pick<Alert, 'title' | 'description' | 'icon'> & { isRetryOffered: boolean };

const errors: Record<ImportErrorType, ImportError> = {
  invalidXpub: {
    title: 'Invalid Public address (XPUB)',
    description: 'Check and correct the public address (XPUB).',
    isRetryOffered: false,
  },
  invalidReceiveAddress: {
    title: 'Receive address invalid',
    description: 'Check and correct the receive address.',
    isRetryOffered: false,
  },
  networkError: {
    title: 'Network error',
    description: 'We were unable to retrieve the data from the blockchain due to a network error.',
    icon: 'wifiX',
    isRetryOffered: true,
  },
  unknownError: {
    title: 'Something went wrong',
    description: 'We are unable to gather the data right now. Please try again.',
    isRetryOffered: true,
  },
};

export function getImportErrorType(
  symbol: NetworkSymbol,
  message: string | undefined,
): ImportErrorType {
  const text = message?.toLowerCase() ?? '';
  if (text.includes('invalid address'))
    return ['bitcoin', 'cardano'].includes(getNetworkType(symbol))
      ? 'invalidXpub'
      : 'invalidReceiveAddress';
  return text.includes('network') ? 'networkError' : 'unknownError';
}

type Navigation = { dispatch: (action: NavigationAction) => void };

export function useShowImportError(networkSymbol: NetworkSymbol, navigation: Navigation) {
  const { showAlert } = useAlert();
  return (message?: string, onRetry?: () => void) => {
    const type = getImportErrorType(networkSymbol, message);
    const { isRetryOffered, ...texts } = errors[type];
    const goBack = () => {
      navigation.dispatch(
        StackActions.popTo(AccountsImportStackRoutes.XpubScan, { networkSymbol }),
      );
    };
    if (onRetry && isRetryOffered)
      showAlert({
        ...texts,
        pictogramVariant: 'critical',
        primaryButtonTitle: 'Try Again',
        onPressPrimaryButton: onRetry,
        secondaryButtonTitle: 'Go back',
        onPressSecondaryButton: goBack,
      });
    else
      showAlert({
        ...texts,
        pictogramVariant: 'critical',
        primaryButtonTitle: 'Go back',
        onPressPrimaryButton: goBack,
        testID: `@alert-sheet/error/${type}`,
      });
  };
}
