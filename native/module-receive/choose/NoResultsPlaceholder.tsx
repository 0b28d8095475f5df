import { Box, CenteredTitleHeader } from '@velto-native/atoms';
import type { ReactNode } from 'react';

type NoResultsPlaceholderProps = { subtitle?: ReactNode; children?: ReactNode };

export const NoResultsPlaceholder = ({ subtitle, children }: NoResultsPlaceholderProps) => (
  <Box paddingTop="sp64" paddingHorizontal="sp16">
    <CenteredTitleHeader title="No results" titleVariant="headline-sm" subtitle={subtitle} />
    {children}
  </Box>
);
