import {
  type ConnectPopupAddress,
  connectPopupVerifyAddressThunk,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import {
  BannerInline,
  Box,
  Button,
  HStack,
  RowsCard,
  SectionHeader,
  Text,
  VStack,
} from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { Answers } from './Answers';
import type { CallIn } from './callIn';
import { RequestScreen } from './RequestScreen';

const texts = 'moduleConnectPopup.address';

const marks = {
  valid: { icon: 'checkCircle', color: 'contentBrand' },
  failed: { icon: 'warningOctagon', color: 'contentCritical' },
} as const;

/** Whether the device has shown the same. */
export const DeviceVerdict = ({ verdict }: { verdict: keyof typeof marks }) => (
  <HStack spacing="sp6" alignItems="center" testID={`@connect-popup/${verdict}`}>
    <Icon name={marks[verdict].icon} size="medium" color={marks[verdict].color} />
    <Text variant="body-sm" color={marks[verdict].color} style={{ flex: 1 }}>
      <Translation id={`${texts}.${verdict}`} />
    </Text>
  </HStack>
);

type AddressRowProps = { address: ConnectPopupAddress; isBusy: boolean; onCheck: () => void };

const AddressRow = ({ address, isBusy, onCheck }: AddressRowProps) => (
  <VStack padding="sp16" spacing="sp12">
    <AddressGrid variant="body-md-strong" address={address.address} />
    {address.validated === 'not-started' ? (
      <Box alignItems="flex-start">
        <Button
          size="small"
          intent="neutral"
          priority="secondary"
          isLoading={address.loading}
          isDisabled={isBusy}
          onPress={onCheck}
          testID="@connect-popup/check"
        >
          <Translation id={`${texts}.check`} />
        </Button>
      </Box>
    ) : (
      <DeviceVerdict verdict={address.validated} />
    )}
  </VStack>
);

export function AddressConfirmation({ call }: { call: CallIn<'address-confirmation'> }) {
  const dispatch = useDispatch();
  const isBusy = call.addresses.some(({ loading }) => loading);
  return (
    <RowsCard testID="@connect-popup/addresses">
      {call.addresses.map((address, index) => (
        <AddressRow
          // biome-ignore lint/suspicious/noArrayIndexKey: a bundle may ask for one address twice
          key={index}
          address={address}
          isBusy={isBusy}
          onCheck={() => dispatch(connectPopupVerifyAddressThunk({ index }))}
        />
      ))}
    </RowsCard>
  );
}

/** The addresses or keys that the other app would get, each to be checked on the device. */
export function AddressConfirmationScreenContent({
  call,
}: {
  call: CallIn<'address-confirmation'>;
}) {
  const { source, method, addresses } = call;
  const isThief = useIsThief(source);
  const isWrong = addresses.some(({ validated }) => validated === 'failed');
  const isBusy = addresses.some(({ loading }) => loading);
  const kind = method.endsWith('PublicKey') ? 'key' : 'address';
  return (
    <RequestScreen
      title={<Translation id={isWrong ? `${texts}.wrongTitle` : `${texts}.${kind}.title`} />}
      isDanger={isThief || isWrong}
      isDeviceAsked={isBusy}
      footer={
        <Answers
          yes={`${texts}.share`}
          isDisabled={isWrong || isBusy}
          isDanger={isThief || isWrong}
        />
      }
    >
      {source && <Asker source={source} isThief={isThief} />}
      <VStack spacing="sp8">
        <SectionHeader title={<Translation id={`${texts}.theyGet`} />} />
        <AddressConfirmation call={call} />
      </VStack>
      <BannerInline intent="info" title={<Translation id={`${texts}.${kind}.note`} />} />
    </RequestScreen>
  );
}
