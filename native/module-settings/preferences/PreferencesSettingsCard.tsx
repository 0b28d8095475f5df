import { Card, HStack, Text, VStack } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import type { ReactNode } from 'react';

type PreferencesSettingsCardProps = { iconName: IconName; title: ReactNode; children: ReactNode };

export const PreferencesSettingsCard = ({
  iconName,
  title,
  children,
}: PreferencesSettingsCardProps) => (
  <Card noShadow>
    <VStack spacing="sp12">
      <HStack alignItems="center" spacing="sp8">
        <Icon name={iconName} size="mediumLarge" />
        <Text>{title}</Text>
      </HStack>
      {children}
    </VStack>
  </Card>
);
