import { connectPopupActions, isOriginTrusted } from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { BannerInline, Card, CheckRow, SectionHeader, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useState } from 'react';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { GroupedPermissionsList } from '../permissions/GroupedPermissionsList';
import { Answers } from './Answers';
import type { CallIn } from './callIn';
import { RequestScreen } from './RequestScreen';
import { useEndRequest } from './useEndRequest';

const texts = 'moduleConnectPopup.permission';

/** Asks whether the other app may ask at all: no device has heard of it yet. */
export function PermissionRequest({ call }: { call: CallIn<'permissions'> }) {
  const dispatch = useDispatch();
  const { approve } = useEndRequest();
  const [isRemembered, setIsRemembered] = useState(false);
  const isThief = useIsThief(call.source);
  const { source, permissions, isRepeated } = call;
  if (!source) return null;
  const canBeRemembered = permissions.length > 0 && isOriginTrusted(source) && !isThief;
  const allow = () => {
    if (isRemembered && canBeRemembered)
      dispatch(
        connectPopupActions.rememberAppPermissions({
          origin: source.origin,
          type: source.type,
          allowedPermissions: permissions,
          silentMode: false,
        }),
      );
    approve();
  };
  return (
    <RequestScreen
      title={<Translation id={`${texts}.title`} />}
      isDanger={isThief}
      footer={<Answers yes={`${texts}.allow`} onYes={allow} isDanger={isThief} />}
    >
      <Asker source={source} isThief={isThief} />
      {isRepeated && (
        <BannerInline
          intent="warning"
          title={<Translation id={`${texts}.repeated`} />}
          testID="@connect-popup/repeated"
        />
      )}
      <VStack spacing="sp8">
        <SectionHeader title={<Translation id={`${texts}.wants`} />} />
        {permissions.length > 0 ? (
          <GroupedPermissionsList permissions={permissions} />
        ) : (
          <Card>
            <Text>
              <Translation id={`${texts}.unnamed`} />
            </Text>
          </Card>
        )}
      </VStack>
      {canBeRemembered && (
        <CheckRow
          isChecked={isRemembered}
          onChange={setIsRemembered}
          testID="@connect-popup/remember"
        >
          <Translation id={`${texts}.remember`} />
        </CheckRow>
      )}
    </RequestScreen>
  );
}
