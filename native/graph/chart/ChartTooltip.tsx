import { VStack } from '@velto-native/atoms';
import { useNativeStyles, useReadingScale } from '@velto-native/theme';
import type { ReactNode } from 'react';

const WIDTH = 150;
const EDGE = 12;
const GAP = 12;

/** Beside the finger, on the side where there is more room. */
export function getGraphTooltipPosition(x: number, width: number, tooltipWidth: number): number {
  const left = x > width / 2 ? x - GAP - tooltipWidth : x + GAP;
  return Math.max(EDGE, Math.min(left, width - EDGE - tooltipWidth));
}

/** Where the finger is, and how wide the line. */
export type TooltipPlace = { x: number; width: number };

type ChartTooltipProps = TooltipPlace & { testID: string; children: ReactNode };

export function ChartTooltip({ x, width, testID, children }: ChartTooltipProps) {
  const { colors, borders, boxShadows } = useNativeStyles().utils;
  const tooltipWidth = Math.min(WIDTH * useReadingScale(), width - 2 * EDGE);
  return (
    <VStack
      padding="sp8"
      testID={testID}
      style={{
        position: 'absolute',
        pointerEvents: 'none',
        top: 0,
        left: getGraphTooltipPosition(x, width, tooltipWidth),
        width: tooltipWidth,
        borderRadius: borders.radii.r8,
        backgroundColor: colors.elementFillElevated,
        ...boxShadows.small,
      }}
    >
      {children}
    </VStack>
  );
}
