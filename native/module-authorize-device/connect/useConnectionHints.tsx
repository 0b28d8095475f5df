import { useFocusEffect } from '@react-navigation/native';
import { useAlert } from '@velto-native/alerts';
import { BulletList, BulletListItem } from '@velto-native/atoms';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import { type ReactNode, useCallback } from 'react';

/** Milliseconds after which the user may need help. */
export const HINTS_ALERT_DELAY = 15_000;

const ALERT_TYPE = 'connectionHints';

/** `hints` has to be the same list at each render. */
export function useConnectionHints(hints: readonly TranslationKey[], picture?: ReactNode): void {
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  useFocusEffect(
    useCallback(() => {
      const showHints = () =>
        showAlert({
          type: ALERT_TYPE,
          title: translate('moduleConnectDevice.helpModal.title'),
          textAlign: 'left',
          appendix: (
            <>
              {picture}
              <BulletList textColor="contentSecondary" spacing="sp8">
                {hints.map((id) => (
                  <BulletListItem key={id}>
                    <Translation id={id} />
                  </BulletListItem>
                ))}
              </BulletList>
            </>
          ),
          primaryButtonTitle: translate('generic.buttons.gotIt'),
          isClosableByOutsidePress: true,
        });
      const timer = setTimeout(showHints, HINTS_ALERT_DELAY);
      return () => {
        clearTimeout(timer);
        hideAlert(ALERT_TYPE);
      };
    }, [hints, picture, showAlert, hideAlert, translate]),
  );
}
