import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/**
 * Calls back when the user leaves the screen by the way back of his phone or browser. Others close all screens as well,
 * once a payment has arrived: that answers nobody's request.
 */
export function useLeft(onLeft: () => void): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  const latest = useRef(onLeft);
  latest.current = onLeft;
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        // Only other screens put their own names on what they do.
        if (!action.source || action.source === key) latest.current();
      }),
    [navigation, key],
  );
}
