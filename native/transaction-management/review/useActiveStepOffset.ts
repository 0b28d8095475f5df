import { nativeSpacings } from '@velto-native/theme';
import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Below every step of a list. */
export const LIST_VERTICAL_SPACING = nativeSpacings.sp16;

/** How far below the top of the list the active step ends. */
export function useActiveStepOffset(activeStep: number) {
  const [heights, setHeights] = useState<readonly number[]>([]);
  const handleReadListItemHeight = useCallback(
    ({ nativeEvent }: LayoutChangeEvent, step: number) =>
      setHeights((before) => {
        const after = [...before];
        after[step] = nativeEvent.layout.height + LIST_VERTICAL_SPACING;
        return after;
      }),
    [],
  );
  const activeStepBottomOffset = heights
    .slice(0, activeStep + 1)
    .reduce((sum, height = 0) => sum + height, 0);
  return { activeStepBottomOffset, handleReadListItemHeight };
}
