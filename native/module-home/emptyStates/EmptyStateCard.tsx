import { Box, Card, CenteredTitleHeader, VStack } from '@velto-native/atoms';
import { useIsTextLarge } from '@velto-native/theme';
import type { ReactNode } from 'react';

type EmptyStateCardProps = {
  picture: ReactNode;
  title: ReactNode;
  subtitle: ReactNode;
  /** What to do next. */
  children?: ReactNode;
  testID: string;
};

/** Stands where the portfolio will be: what is going on, and the one thing to do. */
export function EmptyStateCard({
  picture,
  title,
  subtitle,
  children,
  testID,
}: EmptyStateCardProps) {
  const isTextLarge = useIsTextLarge();
  return (
    <Card testID={testID}>
      <VStack spacing="sp24" paddingVertical="sp8">
        {!isTextLarge && <Box alignItems="center">{picture}</Box>}
        <CenteredTitleHeader titleVariant="headline-md" title={title} subtitle={subtitle} />
        {children && <VStack spacing="sp12">{children}</VStack>}
      </VStack>
    </Card>
  );
}
