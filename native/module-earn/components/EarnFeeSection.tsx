import type { AccountKey } from '@velto-common/wallet-types';
import { BannerInline, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { FeeSelector } from '@velto-native/transaction-management';
import type { EarnFeesState } from './useComposeEarnFees';

export const EarnFeeEstimationErrorAlert = ({ onRetry }: { onRetry: () => void }) => (
  <BannerInline
    intent="critical"
    title={<Translation id="earn.feeEstimationFailed" />}
    buttonLabel={<Translation id="generic.buttons.tryAgain" />}
    onButtonPress={onRetry}
    testID="@earn/fee-error"
  />
);

type EarnFeeSectionProps = { accountKey: AccountKey; fees: EarnFeesState; tokenContract?: string };

/** Shows what the network takes, and leads to another fee. */
export const EarnFeeSection = ({ accountKey, fees, tokenContract }: EarnFeeSectionProps) => (
  <VStack spacing="sp8">
    <Text>
      <Translation id="moduleSend.outputs.fee" />
    </Text>
    {fees.hasFeeEstimationError || !fees.formDraftKey ? (
      <EarnFeeEstimationErrorAlert onRetry={fees.retryFeeEstimation} />
    ) : (
      <FeeSelector
        isLoading={fees.isComposingFeeLevels}
        accountKey={accountKey}
        tokenContract={tokenContract}
        updateThunk={fees.updateFeeLevelThunk}
        selectedFee={fees.selectedFee}
        selectedFeePerUnit={fees.formDraft?.feePerUnit}
        formDraft={fees.formDraft}
        formDraftKey={fees.formDraftKey}
        getCustomFeeLevel={fees.getCustomFeeLevel}
      />
    )}
  </VStack>
);
