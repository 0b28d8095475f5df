import {
  type NavigationAction,
  useFocusEffect,
  useIsFocused,
  useNavigation,
  usePreventRemove,
} from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { BackHandler, Platform } from 'react-native';

/** Only iOS leaves a screen by a swipe from its edge. */
export function useDisableIOSGesture(): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (Platform.OS === 'ios') navigation.setOptions({ gestureEnabled: false } as object);
  }, [navigation]);
}

type InterceptOptions = { onPress?: () => void; preventDefaultNavigation?: boolean };

/** Catches the phone's back button while the screen is focused. */
export function useInterceptNativeNavigation({
  onPress,
  preventDefaultNavigation = true,
}: InterceptOptions = {}): void {
  useDisableIOSGesture();
  useFocusEffect(
    useCallback(() => {
      const { remove } = BackHandler.addEventListener('hardwareBackPress', () => {
        onPress?.();
        return preventDefaultNavigation;
      });
      return remove;
    }, [onPress, preventDefaultNavigation]),
  );
}

type RemoveOptions = {
  isEnabled?: boolean;
  interceptedActionTypes?: readonly string[];
  onInterceptedAction?: (action: NavigationAction) => void;
  onAllowedAction?: (action: NavigationAction) => void;
};

const BACK_ACTIONS = ['GO_BACK', 'POP'];

/** Holds every removal of the screen: one of the listed types is dropped, others go on. */
export function useNavigationRemoveActionInterceptor({
  isEnabled = true,
  interceptedActionTypes = BACK_ACTIONS,
  onInterceptedAction,
  onAllowedAction,
}: RemoveOptions = {}): void {
  const navigation = useNavigation();
  usePreventRemove(isEnabled, ({ data: { action } }) => {
    if (interceptedActionTypes.includes(action.type)) return onInterceptedAction?.(action);
    onAllowedAction?.(action);
    navigation.dispatch(action);
  });
}

const GO_BACK = ['GO_BACK'];

/** While the screen is focused, going back does what `onNavigateBack` says instead. */
export function useOverrideBackNavigation({
  onNavigateBack,
}: {
  onNavigateBack?: () => void;
} = {}) {
  useDisableIOSGesture();
  useNavigationRemoveActionInterceptor({
    isEnabled: useIsFocused(),
    interceptedActionTypes: GO_BACK,
    onInterceptedAction: () => onNavigateBack?.(),
  });
}
