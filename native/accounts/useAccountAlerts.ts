import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';

export function useAccountAlerts() {
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  /** New accounts are found by the device: without it nothing can be added. */
  const showViewOnlyAddAccountAlert = () =>
    showAlert({
      title: translate('moduleAccounts.viewOnlyAddAccountAlert.title'),
      description: translate('moduleAccounts.viewOnlyAddAccountAlert.description'),
      primaryButtonTitle: translate('generic.buttons.gotIt'),
      onPressPrimaryButton: () => hideAlert(),
    });
  return { showViewOnlyAddAccountAlert };
}
