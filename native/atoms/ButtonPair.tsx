import { useReadingScale } from '@velto-native/theme';
import { Children, type ReactNode } from 'react';
import { Box, HStack } from './Box';

/** Narrower than this, the words of a button break. */
const LEAST_BUTTON_WIDTH = 140;

/** Two buttons side by side; one below the other where the text is large. */
export function ButtonPair({ children }: { children: ReactNode }) {
  const scale = useReadingScale();
  return (
    <HStack flexWrap="wrap" spacing="sp12">
      {Children.map(children, (button) => (
        <Box flexGrow={1} style={{ flexBasis: LEAST_BUTTON_WIDTH * scale }}>
          {button}
        </Box>
      ))}
    </HStack>
  );
}
