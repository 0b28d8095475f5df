import { AnimatedView, CenteredTitleHeader } from '@velto-native/atoms';
import type { ReactNode } from 'react';
import { FadeInDown, FadeOutDown } from 'react-native-reanimated';

/** Keeps its height, so that the ring above stands still while texts change. */
export const firmwareTitlesWrapperStyle = { minHeight: 120, width: '100%' } as const;

type Props = { title: string; subtitle: ReactNode };

export const FirmwareInstallationProgressTitles = ({ title, subtitle }: Props) => (
  <AnimatedView
    key={title}
    entering={FadeInDown}
    exiting={FadeOutDown}
    accessibilityLiveRegion="polite"
    style={firmwareTitlesWrapperStyle}
  >
    <CenteredTitleHeader title={title} subtitle={subtitle} />
  </AnimatedView>
);
