import { CircularSpinner, Text, VStack } from '@velto-native/atoms';
import type { ReactNode } from 'react';

export const ConnectLoader = ({ title }: { title?: ReactNode }) => (
  <VStack alignItems="center" justifyContent="center" spacing="sp16" paddingVertical="sp24">
    <CircularSpinner size={32} />
    {title !== undefined && (
      <Text variant="body-sm" color="contentSecondary" textAlign="center">
        {title}
      </Text>
    )}
  </VStack>
);
