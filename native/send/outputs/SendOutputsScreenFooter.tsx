import { AnimatedView, Button, HStack, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { AssetAmount } from '../amount/AssetAmount';

type SendOutputsScreenFooterProps = {
  isSubmitting: boolean;
  handleNavigateToReviewScreen: () => void;
  /** What leaves the account, in the smallest unit. */
  total?: string;
  /** What the token keeps of that, where it keeps a share. */
  kept?: string;
  /** What the device shows in place of the total, where the token has other units there. */
  shownByDevice?: string;
};

export function SendOutputsScreenFooter({
  isSubmitting,
  handleNavigateToReviewScreen,
  total,
  kept,
  shownByDevice,
}: SendOutputsScreenFooterProps) {
  const rows = [
    ['moduleSend.outputs.total', total],
    ['moduleSend.outputs.keptByToken', kept],
    ['moduleSend.outputs.shownByDevice', shownByDevice],
  ] as const;
  return (
    <AnimatedView entering={FadeInDown} exiting={FadeOutDown}>
      <VStack spacing="sp12">
        {rows.map(
          ([id, value]) =>
            value !== undefined && (
              <HStack key={id} justifyContent="space-between" flexWrap="wrap" spacing="sp8">
                <Text color="contentSecondary">
                  <Translation id={id} />
                </Text>
                <AssetAmount variant="body-md-strong" value={value} />
              </HStack>
            ),
        )}
        <Button
          isDisabled={isSubmitting}
          isLoading={isSubmitting}
          onPress={handleNavigateToReviewScreen}
          testID="@send/review"
        >
          <Translation id="moduleSend.fees.submitButton" />
        </Button>
      </VStack>
    </AnimatedView>
  );
}
