import { sendHomeAssetTableFeedbackThunk } from '@velto-common/assets';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { selectIsHomeAssetTableFeedbackClosed } from '@velto-common/wallet-settings';
import { Card, Text, VStack } from '@velto-native/atoms';
import { RatingForm } from '@velto-native/in-app-rating';
import { Translation } from '@velto-native/intl';

/** Asks until an answer has arrived. */
export function PortfolioAssetsFeedback() {
  const dispatch = useDispatch();
  if (useSelector(selectIsHomeAssetTableFeedbackClosed)) return null;
  return (
    <Card testID="@home/feedback">
      <VStack spacing="sp16">
        <Text variant="body-md-strong" textAlign="center">
          <Translation id="moduleHome.feedback.table" />
        </Text>
        <RatingForm onSubmit={(rating) => dispatch(sendHomeAssetTableFeedbackThunk(rating))} />
      </VStack>
    </Card>
  );
}
