/*
 * Gives the developer screen its common card frame and a labelled row with a check box. Neither
 * part holds state: what is shown comes in through props.
 */
import { Card, CheckBox, HStack, PressableOpacity, Text, VStack } from '@velto-native/atoms';
import type { ReactNode } from 'react';

type DevCardProps = { title?: string; subtitle?: string; children?: ReactNode };

export const DevCard = ({ title, subtitle, children }: DevCardProps) => (
  <Card>
    <VStack spacing="sp12">
      {title && <Text variant="headline-sm">{title}</Text>}
      {subtitle && <Text color="contentSecondary">{subtitle}</Text>}
      {children}
    </VStack>
  </Card>
);

type DevCheckBoxListItemProps = { title: string; onPress: () => void; isChecked: boolean };

/**
 * Row and box share one handler. The row is kept out of the accessibility tree and the tab order,
 * so the box, named by the title, is the one control met there.
 */
export const DevCheckBoxListItem = ({ title, onPress, isChecked }: DevCheckBoxListItemProps) => (
  <PressableOpacity accessible={false} tabIndex={-1} onPress={onPress}>
    <HStack alignItems="center" justifyContent="space-between" spacing="sp12">
      <Text style={{ flexShrink: 1 }}>{title}</Text>
      <CheckBox isChecked={isChecked} onChange={onPress} accessibilityLabel={title} />
    </HStack>
  </PressableOpacity>
);
