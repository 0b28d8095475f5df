import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/** The whole trade closes, with whatever else lies over the app's first screen. */
export function useCloseTradingFlow(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    const parent = navigation.getParent();
    if (parent) parent.dispatch({ ...StackActions.popToTop(), target: parent.getState().key });
  }, [navigation]);
}
