import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkType } from '@velto-common/wallet-config';
import { Card, Text, VStack } from '@velto-native/atoms';
import { ConfirmOnKorvelWrapper } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { Screen, SendStackRoutes } from '@velto-native/navigation';
import {
  DeviceDisplay,
  useOutputsReviewBackInterceptor,
} from '@velto-native/transaction-management';
import { selectDestinationTagFromDraft } from '../form/draftSelectors';
import { useNoticeAppLeft } from './leftApp';
import { useFollowDevice } from './reviewOrder';
import { useReturnToForm } from './useHandleCommonSignRejection';

export const ReviewDestinationTagCard = ({ destinationTag }: { destinationTag: string }) => (
  <Card borderColor="borderBrand">
    <Text variant="headline-sm" textAlign="center" selectable style={{ letterSpacing: 3 }}>
      {destinationTag}
    </Text>
  </Card>
);

export function SendDestinationTagReviewScreen() {
  const payment = useFollowDevice(SendStackRoutes.SendDestinationTagReview);
  const { accountKey, tokenContract } = payment;
  const destinationTag = useSelector((state) =>
    selectDestinationTagFromDraft(state, accountKey, tokenContract),
  );
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const isTag = symbol && getNetworkType(symbol) === 'ripple';
  const returnToForm = useReturnToForm(payment);
  useOutputsReviewBackInterceptor(() => returnToForm());
  useNoticeAppLeft();
  return (
    <ConfirmOnKorvelWrapper closeActionType="close" preview={<DeviceDisplay />}>
      <Screen testID="@send/tag-review">
        <VStack spacing="sp24" paddingTop="sp24">
          <VStack spacing="sp8">
            <Text role="heading" variant="headline-md">
              <Translation
                id={`moduleSend.review.destinationTag.${isTag ? 'title' : 'memoTitle'}`}
              />
            </Text>
            <Text color="contentSecondary">
              <Translation id="moduleSend.review.destinationTag.subtitle" />
            </Text>
          </VStack>
          <ReviewDestinationTagCard destinationTag={destinationTag ?? ''} />
        </VStack>
      </Screen>
    </ConfirmOnKorvelWrapper>
  );
}
