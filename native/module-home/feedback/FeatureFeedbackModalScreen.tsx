import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { selectSelectedDevice } from '@velto-common/device';
import {
  buildUserFeedbackData,
  feedbackDismissed,
  feedbackRequested,
  sendFeedbackThunk,
} from '@velto-common/feedback';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { type Rating, RatingForm } from '@velto-native/in-app-rating';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, Screen, ScreenHeader } from '@velto-native/navigation';
import { useCallback, useState } from 'react';
import { FEEDBACK_FEATURE_CONFIGS, type FeedbackFeature } from './features';

const features = Object.keys(FEEDBACK_FEATURE_CONFIGS) as FeedbackFeature[];

const selectFeatureIn =
  (status: 'used' | 'requested') =>
  ({ featureFeedback }: RootState): FeedbackFeature | undefined =>
    features.find((feature) => featureFeedback[feature] === status);

/** Puts the question once, when the user is back on the home screen after using a feature. */
export function useAskForFeatureFeedback(): void {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const feature = useSelector(selectFeatureIn('used'));
  useFocusEffect(
    useCallback(() => {
      if (!feature) return;
      dispatch(feedbackRequested(feature));
      navigation.navigate(RootStackRoutes.FeatureFeedbackModal);
    }, [dispatch, navigation, feature]),
  );
}

export function FeatureFeedbackModalScreen() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const asked = useSelector(selectFeatureIn('requested'));
  // Stays the same while the screen closes.
  const [feature] = useState(asked);
  const device = useSelector(selectSelectedDevice);
  const close = () => {
    if (feature) dispatch(feedbackDismissed(feature));
    // An answer may arrive after the user has gone on: then another screen would close.
    if (navigation.isFocused()) navigation.goBack();
  };
  const send = async ({ rating, description }: Rating) => {
    const payload = {
      category: 'feature',
      feature,
      description,
      rating,
      ...buildUserFeedbackData(device),
    };
    const outcome = await dispatch(sendFeedbackThunk({ type: 'SUGGESTION', payload }));
    if (sendFeedbackThunk.fulfilled.match(outcome)) close();
  };
  return (
    <Screen header={<ScreenHeader closeActionType="close" closeAction={close} />}>
      <VStack spacing="sp24" testID="@feedback/feature">
        <CenteredTitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleHome.feedback.feature.title" />}
          subtitle={feature && <Translation id={FEEDBACK_FEATURE_CONFIGS[feature].titleKey} />}
        />
        <RatingForm onSubmit={send} />
      </VStack>
    </Screen>
  );
}
