import { exhaustive } from '@korvel/utils';
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { Text, VStack } from '@velto-native/atoms';
import {
  ConfirmOnKorvelAnimation,
  ContinueOnKorvelScreenContent,
  DeviceInteractionScreenWrapper,
} from '@velto-native/device';
import { AddressGrid } from '@velto-native/formatters';
import { Translation, type TranslationKey } from '@velto-native/intl';
import {
  type ReceiveAddressVerificationParams,
  ReceiveAddressVerificationSource,
} from '@velto-native/navigation';
import { useCallback, useRef } from 'react';
import { ScrollView } from 'react-native';
import { useReceiveAddressVerification } from './useReceiveAddressVerification';

function getTitle(source: ReceiveAddressVerificationSource): TranslationKey {
  switch (source) {
    case ReceiveAddressVerificationSource.Pasted:
      return 'moduleReceive.addressVerificationScreen.pastedTitle';
    case ReceiveAddressVerificationSource.Shared:
      return 'moduleReceive.addressVerificationScreen.sharedTitle';
    case ReceiveAddressVerificationSource.Verified:
      return 'moduleReceive.addressVerificationScreen.verifiedTitle';
    default:
      return exhaustive(source);
  }
}

/** The eye goes from the device to the address and back, so nothing else stands between. */
const Comparison = ({ title, address }: { title: TranslationKey; address: string }) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}
  >
    <VStack alignItems="center" spacing="sp24" paddingVertical="sp24">
      <Text role="heading" variant="headline-md" textAlign="center">
        <Translation id={title} />
      </Text>
      <AddressGrid address={address} testID="@receive/verification/address" />
      <ConfirmOnKorvelAnimation />
    </VStack>
  </ScrollView>
);

export function ReceiveAddressVerificationScreen() {
  const { params } = useRoute<RouteProp<{ ContinueOnKorvel: ReceiveAddressVerificationParams }>>();
  const { accountKey, addressPath, source } = params;
  const verification = useReceiveAddressVerification(accountKey, addressPath);
  const { verifyAddressOnDevice, address } = verification;

  const latest = useRef(verifyAddressOnDevice);
  latest.current = verifyAddressOnDevice;
  const isStarted = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (isStarted.current) return;
      isStarted.current = true;
      latest.current();
    }, []),
  );

  // What was pasted or shared is to be compared where it has arrived: it may have changed on its way.
  const isAddressShown = source === ReceiveAddressVerificationSource.Verified;
  return (
    <DeviceInteractionScreenWrapper>
      {isAddressShown && address ? (
        <Comparison title={getTitle(source)} address={address} />
      ) : (
        <ContinueOnKorvelScreenContent titleTxKey={getTitle(source)} />
      )}
    </DeviceInteractionScreenWrapper>
  );
}
