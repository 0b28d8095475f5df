import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootStackParamList, RootStackRoutes } from '@velto-native/navigation';
import { StakingTransactionDataReviewContent } from './StakingTransactionDataReviewContent';

export function StakingTransactionDataReviewScreen() {
  const { params } =
    useRoute<RouteProp<RootStackParamList, RootStackRoutes.StakingTransactionDataReview>>();
  return <StakingTransactionDataReviewContent {...params} />;
}
