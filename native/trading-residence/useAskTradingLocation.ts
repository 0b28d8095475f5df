import { useNavigation } from '@react-navigation/native';
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  selectIsTradingResidenceSelectionAvailable,
  selectTradingResidence,
} from '@velto-common/trading';
import { checkIsHomeStackFocused, RootStackRoutes } from '@velto-native/navigation';
import { useEffect, useRef } from 'react';

const selectIsQuestionDue = (state: RootState): boolean =>
  selectIsOnboardingFinished(state) &&
  !selectTradingResidence(state).wasOnboardingVisited &&
  selectIsTradingResidenceSelectionAvailable(state);

/** People who set the app up before it had the question are asked once, and not over anything they are doing. */
export function useAskTradingLocation({ isAppReady }: { isAppReady: boolean }): void {
  const navigation = useNavigation();
  const isDue = useSelector(selectIsQuestionDue);
  const wasAsked = useRef(false);
  useEffect(() => {
    if (!isAppReady || !isDue || wasAsked.current || !checkIsHomeStackFocused()) return;
    wasAsked.current = true;
    navigation.navigate(RootStackRoutes.TradingLocationModal);
  }, [isAppReady, isDue, navigation]);
}
