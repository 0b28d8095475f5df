import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { Box } from './Box';
import { Text } from './Text';

type LoaderProps = { size?: ActivityIndicatorProps['size']; title?: ReactNode; color?: ColorToken };

export function Loader({ size, title, color = 'contentBrand' }: LoaderProps) {
  const { utils } = useNativeStyles();
  return (
    <Box>
      <ActivityIndicator size={size} color={utils.colors[color]} />
      {title !== undefined && (
        <Text variant="body-xs" color="contentSecondary" textAlign="center">
          {title}
        </Text>
      )}
    </Box>
  );
}
