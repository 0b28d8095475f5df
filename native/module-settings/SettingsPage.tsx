import { VStack } from '@velto-native/atoms';
import { DynamicScreenHeader, Screen } from '@velto-native/navigation';
import type { ComponentProps, ReactNode } from 'react';

type SettingsPageProps = {
  title: ReactNode;
  subtitle?: ReactNode;
  spacing?: ComponentProps<typeof VStack>['spacing'];
  footer?: ReactNode;
  children: ReactNode;
};

/** A screen of the settings: its title, and cards below each other. */
export const SettingsPage = ({
  title,
  subtitle,
  spacing = 'sp16',
  footer,
  children,
}: SettingsPageProps) => (
  <Screen header={<DynamicScreenHeader title={title} subtitle={subtitle} />} footer={footer}>
    <VStack spacing={spacing}>{children}</VStack>
  </Screen>
);
