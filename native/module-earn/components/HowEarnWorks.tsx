import { IconList, IconListTitledItem, Text, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import type { ComponentProps, ReactNode } from 'react';

type HeaderProps = { title: ReactNode; subtitle: ReactNode };

export const HowEarnWorksHeaderSection = ({ title, subtitle }: HeaderProps) => (
  <VStack>
    <Text role="heading" variant="headline-md">
      {title}
    </Text>
    <Text variant="body-sm" color="contentSecondary">
      {subtitle}
    </Text>
  </VStack>
);

export type BenefitItem = {
  id: string;
  icon: IconName;
  title: ReactNode;
  description: ReactNode;
  /** A risk is no benefit, and looks different. */
  intent?: ComponentProps<typeof IconListTitledItem>['intent'];
};

export const HowEarnWorksBenefitsSection = ({ items }: { items: readonly BenefitItem[] }) => (
  <IconList iconIntent="brand" verticalAlign="flex-start">
    {items.map(({ id, icon, title, description, intent }) => (
      <IconListTitledItem key={id} icon={icon} title={title} intent={intent}>
        {description}
      </IconListTitledItem>
    ))}
  </IconList>
);
