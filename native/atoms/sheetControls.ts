import { useFocusEffect } from '@react-navigation/native';
import { useBackPress } from '@velto-native/hooks';
import { useCallback, useState } from 'react';
import { Keyboard } from 'react-native';
import { useBottomSheetModal } from './sheets';

/** While the sheet shows, the back button closes it and leaves the screen alone. */
export function useBottomSheetBackButtonSubscription(isVisible: boolean, onClose: () => void) {
  const [isFocused, setIsFocused] = useState(false);
  useFocusEffect(
    useCallback(() => {
      setIsFocused(true);
      return () => setIsFocused(false);
    }, []),
  );
  const handleBack = useCallback(() => {
    if (isVisible) onClose();
    return isVisible;
  }, [isVisible, onClose]);
  useBackPress(isFocused, handleBack);
}

type SheetControlsOptions = { onShowSheet?: () => void; onHideSheet?: () => void };

export function useBottomSheetControls({ onShowSheet, onHideSheet }: SheetControlsOptions = {}) {
  const [isSheetVisible, setIsSheetVisible] = useState(false);

  const showSheet = useCallback(() => {
    Keyboard.dismiss();
    setIsSheetVisible(true);
    onShowSheet?.();
  }, [onShowSheet]);

  const hideSheet = useCallback(
    (isKeyboardDismissed: unknown = true) => {
      if (isKeyboardDismissed !== false) Keyboard.dismiss();
      setIsSheetVisible(false);
      onHideSheet?.();
    },
    [onHideSheet],
  );

  useBottomSheetBackButtonSubscription(isSheetVisible, hideSheet);
  return { isSheetVisible, showSheet, hideSheet };
}

export function useBottomSheetModalControls(options?: object) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal(options);
  const controls = useBottomSheetControls({ onShowSheet: openModal, onHideSheet: closeModal });
  return { bottomSheetRef, ...controls };
}
