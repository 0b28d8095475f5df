import { isDeviceReconnectError, selectConnectPopupCall } from '@velto-common/connect-popup';
import { useSelector } from '@velto-common/redux-utils';
import { Box, Button, ButtonPair, PictogramTitleHeader, Text } from '@velto-native/atoms';
import { ConnectionGuardContent } from '@velto-native/device-authorization';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { Asker } from '../asker/Asker';
import type { CallIn } from './callIn';
import { RequestScreen } from './RequestScreen';
import { useEndRequest } from './useEndRequest';

const texts = 'moduleConnectPopup.failures';

const known: Record<string, string> = {
  Method_InvalidParameter: 'invalid',
  Method_UnknownCoin: 'invalid',
  Method_PermissionsNotGranted: 'invalid',
  Deeplink_VersionMismatch: 'version',
  Failure_ActionCancelled: 'refusedOnDevice',
  Device_InvalidState: 'otherWallet',
  Device_UsedElsewhere: 'usedElsewhere',
  Device_MissingCapability: 'deviceUnable',
  Device_FwException: 'deviceUnable',
  Backend_PushUncertain: 'uncertain',
  Backend_WouldFail: 'wouldFail',
  Method_Interrupted: 'expired',
};

const getKey = (code: string) => (Object.hasOwn(known, code) ? known[code] : 'other');

/** What went wrong, and what to do. */
export const FailureText = ({ code }: { code: string }) => (
  <PictogramTitleHeader
    variant="warning"
    title={<Translation id={`${texts}.${getKey(code)}.title` as TranslationKey} />}
    subtitle={<Translation id={`${texts}.${getKey(code)}.text` as TranslationKey} />}
  />
);

/** The device is not there: the same request goes on as soon as it is. */
const WaitingForDevice = ({ call }: { call: CallIn<'error'> }) => {
  const { refuse, tryAgain } = useEndRequest();
  const isAway = ['Device_NotFound', 'Device_Disconnected'].includes(call.error.code);
  return (
    <RequestScreen
      title={<Translation id={`${texts}.waiting`} />}
      footer={
        <ButtonPair>
          <Button onPress={tryAgain} testID="@connect-popup/try-again">
            <Translation id="generic.buttons.tryAgain" />
          </Button>
          <Button intent="neutral" priority="secondary" onPress={refuse} testID="@connect-popup/no">
            <Translation id="moduleConnectPopup.refuse" />
          </Button>
        </ButtonPair>
      }
    >
      {call.source && <Asker source={call.source} />}
      {isAway ? <ConnectionGuardContent /> : <FailureText code={call.error.code} />}
    </RequestScreen>
  );
};

/** Why nothing came of a request. */
export function FailureNotice({ call }: { call: CallIn<'error'> }) {
  const { close } = useEndRequest();
  const { code } = call.error;
  const isRefusedLink = useSelector(selectConnectPopupCall)?.source === undefined;
  if (isDeviceReconnectError(code)) return <WaitingForDevice call={call} />;
  return (
    <RequestScreen
      title={<Translation id={`${texts}.title`} />}
      footer={
        <Button onPress={close} testID="@connect-popup/close">
          <Translation id="generic.buttons.close" />
        </Button>
      }
    >
      {call.source && <Asker source={call.source} />}
      <Box paddingTop="sp24">
        <FailureText code={code} />
      </Box>
      {isRefusedLink && (
        <Text color="contentSecondary" textAlign="center">
          <Translation id={`${texts}.nobodyTold`} />
        </Text>
      )}
    </RequestScreen>
  );
}
