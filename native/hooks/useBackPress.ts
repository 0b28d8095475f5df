import { useEffect } from 'react';
import { BackHandler } from 'react-native';

/** Answers the phone's back button while active; true says that nobody else needs to. */
export function useBackPress(isActive: boolean, onBack: () => boolean): void {
  useEffect(() => {
    if (!isActive) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', onBack);
    return () => subscription.remove();
  }, [isActive, onBack]);
}
