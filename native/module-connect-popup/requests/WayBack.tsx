import {
  connectPopupActions,
  type PendingCallback,
  selectConnectPopupCallWithState,
} from '@velto-common/connect-popup';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Box, Button, PictogramTitleHeader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { Screen } from '@velto-native/navigation';
import { writeOrigin } from '../asker/Asker';
import { FailureText } from './FailureNotice';

const texts = 'moduleConnectPopup.wayBack';

/** In a browser the answer goes out with a press: windows that open by themselves are blocked. */
export function WayBack({ callback: { callbackUrl, origin } }: { callback: PendingCallback }) {
  const dispatch = useDispatch();
  const openLink = useOpenLink();
  const failure = useSelector((state) => selectConnectPopupCallWithState(state, 'error'));
  const goBack = () => {
    openLink(callbackUrl, { enforce: true });
    dispatch(connectPopupActions.callbackOpened({ callbackUrl }));
    if (failure) dispatch(connectPopupActions.clearCall());
  };
  return (
    <Screen
      testID="@connect-popup/way-back"
      footer={
        <Button onPress={goBack} testID="@connect-popup/back">
          <Translation id={`${texts}.button`} />
        </Button>
      }
    >
      <Box flex={1} justifyContent="center">
        {failure ? (
          <FailureText code={failure.error.code} />
        ) : (
          <PictogramTitleHeader
            variant="success"
            title={<Translation id={`${texts}.title`} />}
            subtitle={<Translation id={`${texts}.text`} values={{ origin: writeOrigin(origin) }} />}
          />
        )}
      </Box>
    </Screen>
  );
}
