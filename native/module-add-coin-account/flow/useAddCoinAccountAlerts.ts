import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMemo } from 'react';

const kinds = ['generalError', 'passphrase', 'tooManyAccounts', 'anotherEmptyAccount'] as const;
type Kind = (typeof kinds)[number];

export function useAddCoinAccountAlerts() {
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  return useMemo(() => {
    const show = (kind: string, title: string, description: string) =>
      showAlert({
        pictogramVariant: 'warning',
        title,
        description,
        primaryButtonTitle: translate('generic.buttons.gotIt'),
        onPressPrimaryButton: () => hideAlert(),
        testID: `@add-account/alert/${kind}`,
      });
    const createAlert = (kind: Kind) => () => {
      const texts = `moduleAddAccounts.alerts.${kind}` as const;
      show(kind, translate(`${texts}.title`), translate(`${texts}.description`));
    };
    return {
      ...(Object.fromEntries(kinds.map((kind) => [kind, createAlert(kind)])) as Record<
        Kind,
        () => void
      >),
      unreadAccount: (symbol: NetworkSymbol) =>
        show(
          'unreadAccount',
          translate('moduleTrading.form.unreadAccount', {
            coin: getNetworkDisplaySymbolName(symbol),
          }),
          translate('moduleTrading.form.unreadAccountNote'),
        ),
    };
  }, [showAlert, hideAlert, translate]);
}
