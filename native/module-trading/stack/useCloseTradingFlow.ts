import { StackActions, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/** Leaves whatever lies over the app's first screen, the whole trade included. */
export function useCloseTradingFlow(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    const parent = navigation.getParent();
    if (parent) parent.dispatch({ ...StackActions.popToTop(), target: parent.getState().key });
  }, [navigation]);
}
