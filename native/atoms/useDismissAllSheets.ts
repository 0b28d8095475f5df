import { useBottomSheetModal } from '@gorhom/bottom-sheet';

/** For what has to be seen at once, whatever lies over the screen. */
export const useDismissAllSheets = (): (() => void) => {
  const { dismissAll } = useBottomSheetModal();
  return dismissAll;
};
