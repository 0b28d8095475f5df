import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { Text, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelWrapper } from '@velto-native/device';
import { AddressGrid } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { Screen, SendStackRoutes } from '@velto-native/navigation';
import {
  DeviceDisplay,
  selectReviewOutputs,
  TransactionReviewOutputCard,
  TransactionReviewSpacer,
  useOutputsReviewBackInterceptor,
} from '@velto-native/transaction-management';
import { AddressReviewEnsPreview } from './AddressReviewEnsPreview';
import { AddressReviewStep } from './AddressReviewStep';
import { AddressOriginHelpButton, CompareAddressHelpButton } from './helpSheets';
import { useNoticeAppLeft } from './leftApp';
import { useFollowDevice } from './reviewOrder';
import { useReturnToForm } from './useHandleCommonSignRejection';

const steps = 'moduleSend.review.address.steps';

/** Before the recipient, a device shows the contract of a token whose name it doesn't know. */
const ContractReview = ({ contract }: { contract: string }) => (
  <VStack spacing="sp24" paddingTop="sp24">
    <Text role="heading" variant="headline-md">
      <Translation id="transactionManagement.review.title" />
    </Text>
    <TransactionReviewOutputCard
      title={<Translation id="transactionManagement.review.outputs.contractLabel" />}
      outputState="active"
    >
      <AddressGrid address={contract} />
    </TransactionReviewOutputCard>
  </VStack>
);

const AddressReview = (payment: { accountKey: AccountKey; tokenContract?: string }) => (
  <VStack spacing="sp24" paddingTop="sp24">
    <Text role="heading" variant="headline-md">
      <Translation id="moduleSend.review.address.title" />
    </Text>
    <AddressReviewEnsPreview {...payment} />
    <VStack spacing="sp12">
      <AddressReviewStep
        stepNumber={1}
        translationId={`${steps}.open`}
        rightIcon={<AddressOriginHelpButton />}
      />
      <AddressReviewStep
        stepNumber={2}
        translationId={`${steps}.compare`}
        rightIcon={<CompareAddressHelpButton />}
      />
      <AddressReviewStep translationId={`${steps}.confirm`} />
    </VStack>
  </VStack>
);

/** The address is to be compared with where it came from: this phone may show a wrong one as well. */
export function SendAddressReviewScreen() {
  const payment = useFollowDevice(SendStackRoutes.SendAddressReview);
  const returnToForm = useReturnToForm(payment);
  useOutputsReviewBackInterceptor(() => returnToForm());
  useNoticeAppLeft();
  const active = useSelector(selectReviewOutputs).find(({ state }) => state === 'active');
  return (
    <ConfirmOnKorvelWrapper closeActionType="close" preview={<DeviceDisplay />}>
      <Screen testID="@send/address-review">
        {active?.type === 'contract' ? (
          <ContractReview contract={active.value} />
        ) : (
          <AddressReview {...payment} />
        )}
        <TransactionReviewSpacer />
      </Screen>
    </ConfirmOnKorvelWrapper>
  );
}
