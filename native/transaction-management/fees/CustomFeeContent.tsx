import { AnimatedView, BannerInline, ListRow, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { CustomFeeInputs } from './CustomFeeInputs';
import { FeeAmount } from './FeeAmount';

type CustomFeeContentProps = {
  symbol: NetworkSymbol;
  /** In the smallest unit. */
  feeValue: string | null;
  isFeeLoading: boolean;
  errorMessage?: string;
};

export const CustomFeeContent = ({
  symbol,
  feeValue,
  isFeeLoading,
  errorMessage,
}: CustomFeeContentProps) => (
  <VStack spacing="sp24">
    <CustomFeeInputs symbol={symbol} />
    <ListRow
      trailing={<FeeAmount fee={feeValue} symbol={symbol} isLoading={isFeeLoading} />}
      testID="@fees/total"
    >
      <Text variant="body-md-strong">
        <Translation id="transactionManagement.fees.custom.bottomSheet.total" />
      </Text>
    </ListRow>
    {errorMessage !== undefined && (
      <AnimatedView entering={FadeInDown} exiting={FadeOutDown}>
        <BannerInline intent="critical" title={errorMessage} />
      </AnimatedView>
    )}
  </VStack>
);
