import { AnimatedView, CenteredTitleHeader } from '@velto-native/atoms';
import { type ReactNode, useEffect, useRef, useState } from 'react';

/** Keeps its height, so that the ring above stands still while texts change. */
export const firmwareTitlesWrapperStyle = { minHeight: 120, width: '100%' } as const;

const FADE_MS = 150;

type Props = { title: string; subtitle: ReactNode };

/** One text leaves before the next one comes: two in the same place could not be read. */
export function FirmwareInstallationProgressTitles(latest: Props) {
  const [title, setTitle] = useState(latest.title);
  const isLeaving = title !== latest.title;
  const shown = useRef(latest);
  if (!isLeaving) shown.current = latest;
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(() => setTitle(latest.title), FADE_MS);
    return () => clearTimeout(timer);
  }, [isLeaving, latest.title]);
  return (
    <AnimatedView
      accessibilityLiveRegion="polite"
      style={[
        firmwareTitlesWrapperStyle,
        {
          opacity: isLeaving ? 0 : 1,
          transform: [{ translateY: isLeaving ? 16 : 0 }],
          transitionProperty: ['opacity', 'transform'],
          transitionDuration: FADE_MS,
        },
      ]}
    >
      <CenteredTitleHeader {...shown.current} />
    </AnimatedView>
  );
}
