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
};

export const SendOutputsScreenFooter = ({
  isSubmitting,
  handleNavigateToReviewScreen,
  total,
  kept,
}: SendOutputsScreenFooterProps) => (
  <AnimatedView entering={FadeInDown} exiting={FadeOutDown}>
    <VStack spacing="sp12">
      {total !== undefined && (
        <HStack justifyContent="space-between" flexWrap="wrap" spacing="sp8">
          <Text color="contentSecondary">
            <Translation id="moduleSend.outputs.total" />
          </Text>
          <AssetAmount variant="body-md-strong" value={total} />
        </HStack>
      )}
      {kept !== undefined && (
        <HStack justifyContent="space-between" flexWrap="wrap" spacing="sp8">
          <Text color="contentSecondary">
            <Translation id="moduleSend.outputs.keptByToken" />
          </Text>
          <AssetAmount variant="body-md-strong" value={kept} />
        </HStack>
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
