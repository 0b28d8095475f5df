import { type RouteProp, useRoute } from '@react-navigation/native';
import type {
  StellarManageTokenStackParamList,
  StellarManageTokenStackRoutes,
} from '@velto-native/navigation';
import { TrustlineScreen } from './trustline/TrustlineScreen';

type Route = RouteProp<
  StellarManageTokenStackParamList,
  StellarManageTokenStackRoutes.ActivationFee
>;

export const ActivationFeeScreen = () => (
  <TrustlineScreen {...useRoute<Route>().params} isRemoval={false} />
);
