import { useCallback, useRef, useState } from 'react';

/** What a screen can do with the sheet over it. */
export type ConfirmOnKorvelHandle = {
  revealConfirmOnKorvelSheet: () => void;
  closeSheet: () => void;
  /** How much of the screen the lowered sheet takes. */
  readonly currentHeaderHeight: number;
};

export function useConfirmOnKorvelController() {
  const confirmOnKorvelRef = useRef<ConfirmOnKorvelHandle>(null);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const revealConfirmOnKorvelSheet = useCallback(() => {
    confirmOnKorvelRef.current?.revealConfirmOnKorvelSheet();
    setIsSheetOpen(true);
  }, []);
  const closeSheet = useCallback(() => {
    confirmOnKorvelRef.current?.closeSheet();
    setIsSheetOpen(false);
  }, []);
  return {
    revealConfirmOnKorvelSheet,
    confirmOnKorvelRef,
    isSheetOpen,
    closeSheet,
    currentHeaderHeight: confirmOnKorvelRef.current?.currentHeaderHeight,
  };
}

export type ConfirmOnKorvelController = ReturnType<typeof useConfirmOnKorvelController>;
