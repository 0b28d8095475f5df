/*
 * Sets a group of gallery examples under a small heading, with space below before the next group.
 */
import { Text, VStack } from '@velto-native/atoms';
import type { ReactNode } from 'react';

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <VStack spacing="sp12" marginBottom="sp32">
    <Text variant="body-sm-strong" color="contentSecondary">
      {title}
    </Text>
    {children}
  </VStack>
);
