import { useReadingScale } from '@velto-native/theme';
import { Children, type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { Box, HStack } from './Box';
import { IsButtonTightContext } from './Button';

/** Narrower than this, the words of a button break. */
const LEAST_BUTTON_WIDTH = 136;
const SMALL_PHONE = 360;

/** Two buttons side by side; one below the other where the text is large. One alone is as wide as both. */
export function ButtonPair({ children }: { children: ReactNode }) {
  const scale = useReadingScale();
  const isTight = useWindowDimensions().width < SMALL_PHONE;
  return (
    <IsButtonTightContext value={isTight}>
      <HStack flexWrap="wrap" spacing="sp12">
        {Children.toArray(children).map((button, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two places, each with its button
          <Box key={place} style={{ flex: 1, flexBasis: LEAST_BUTTON_WIDTH * scale }}>
            {button}
          </Box>
        ))}
      </HStack>
    </IsButtonTightContext>
  );
}
