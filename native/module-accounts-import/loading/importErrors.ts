import { type NavigationAction, StackActions } from '@react-navigation/native';
import { getNetworkType } from '@velto-common/wallet-config';
import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import { AccountsImportStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';

export type ImportErrorType =
  'invalidXpub' | 'invalidReceiveAddress' | 'networkError' | 'unknownError';

/** The same text would fail again. */
const WRONG_TEXTS: readonly ImportErrorType[] = ['invalidXpub', 'invalidReceiveAddress'];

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
  const { translate } = useTranslate();
  return (message?: string, onRetry?: () => void) => {
    const type = getImportErrorType(networkSymbol, message);
    const goBack = () => {
      navigation.dispatch(
        StackActions.popTo(AccountsImportStackRoutes.XpubScan, { networkSymbol }),
      );
    };
    const canRetry = onRetry && !WRONG_TEXTS.includes(type);
    showAlert({
      title: translate(`moduleAccountImport.errors.${type}.title`),
      description: translate(`moduleAccountImport.errors.${type}.description`),
      icon: type === 'networkError' ? 'wifiX' : undefined,
      pictogramVariant: 'critical',
      ...(canRetry
        ? {
            primaryButtonTitle: translate('generic.buttons.tryAgain'),
            onPressPrimaryButton: onRetry,
            secondaryButtonTitle: translate('generic.buttons.back'),
            onPressSecondaryButton: goBack,
          }
        : {
            primaryButtonTitle: translate('generic.buttons.back'),
            onPressPrimaryButton: goBack,
            testID: `@alert-sheet/error/${type}`,
          }),
    });
  };
}
