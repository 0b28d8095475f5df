import { useFocusEffect } from '@react-navigation/native';
import { type Alert, useAlert } from '@velto-native/alerts';
import { BulletList, BulletListItem } from '@velto-native/atoms';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import { useCallback } from 'react';

/** Milliseconds after which the user may need help. */
export const HINTS_ALERT_DELAY = 15_000;

const ALERT_TYPE = 'connectionHints';

export const Hints = ({ ids }: { ids: readonly TranslationKey[] }) => (
  <BulletList textColor="contentSecondary" spacing="sp8">
    {ids.map((id) => (
      <BulletListItem key={id}>
        <Translation id={id} />
      </BulletListItem>
    ))}
  </BulletList>
);

/** Hand in the same record at each render: a new one starts the wait anew. */
export function useConnectionHints(
  help: Pick<Alert, 'appendix' | 'secondaryButtonTitle' | 'onPressSecondaryButton'>,
): void {
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  useFocusEffect(
    useCallback(() => {
      const showHints = () =>
        showAlert({
          type: ALERT_TYPE,
          title: translate('moduleConnectDevice.helpModal.title'),
          primaryButtonTitle: translate('generic.buttons.gotIt'),
          isClosableByOutsidePress: true,
          ...help,
        });
      const timer = setTimeout(showHints, HINTS_ALERT_DELAY);
      return () => {
        clearTimeout(timer);
        hideAlert(ALERT_TYPE);
      };
    }, [help, showAlert, hideAlert, translate]),
  );
}
