import { Card, HStack, Text, VStack } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import type { ReactNode } from 'react';

type SettingsFormCardProps = {
  icon: IconName;
  title: ReactNode;
  /** At the end of the title's line. */
  badge?: ReactNode;
  children: ReactNode;
};

export const SettingsFormCard = ({ icon, title, badge, children }: SettingsFormCardProps) => (
  <Card>
    <VStack spacing="sp16">
      <HStack alignItems="center" justifyContent="space-between" flexWrap="wrap" spacing="sp8">
        <HStack alignItems="center" spacing="sp8" flexShrink={1}>
          <Icon name={icon} size="mediumLarge" />
          <Text variant="body-md-strong" style={{ flexShrink: 1 }}>
            {title}
          </Text>
        </HStack>
        {badge}
      </HStack>
      {children}
    </VStack>
  </Card>
);
