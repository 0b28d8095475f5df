import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import { useMemo } from 'react';

const kinds = ['generalError', 'passphrase', 'tooManyAccounts', 'anotherEmptyAccount'] as const;
type Kind = (typeof kinds)[number];

export function useAddCoinAccountAlerts(): Record<Kind, () => void> {
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  return useMemo(() => {
    const show = (kind: Kind) => () =>
      showAlert({
        pictogramVariant: 'warning',
        title: translate(`moduleAddAccounts.alerts.${kind}.title`),
        description: translate(`moduleAddAccounts.alerts.${kind}.description`),
        primaryButtonTitle: translate('generic.buttons.gotIt'),
        onPressPrimaryButton: () => hideAlert(),
        testID: `@add-account/alert/${kind}`,
      });
    return Object.fromEntries(kinds.map((kind) => [kind, show(kind)])) as Record<Kind, () => void>;
  }, [showAlert, hideAlert, translate]);
}
