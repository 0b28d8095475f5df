import { Button, IconList, IconListTitledItem, Text, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import type { ComponentProps, ReactNode } from 'react';
import { CoinPictogram } from './CoinPictogram';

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

type BenefitItem = {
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

type ScreenProps = HeaderProps & {
  testID: string;
  coin: ComponentProps<typeof CoinPictogram>;
  benefits: readonly BenefitItem[];
  /** The button that leads on says this. Without it there is nowhere to go. */
  buttonLabel?: ReactNode;
  onContinue: () => void;
  children?: ReactNode;
};

/** Explains a way to earn before its first use. */
export const HowEarnWorksScreen = ({
  testID,
  coin,
  title,
  subtitle,
  benefits,
  buttonLabel,
  onContinue,
  children,
}: ScreenProps) => (
  <Screen
    testID={testID}
    header={<ScreenHeader closeActionType="close" />}
    footer={
      buttonLabel && (
        <Button onPress={onContinue} testID={`${testID}/continue`}>
          {buttonLabel}
        </Button>
      )
    }
  >
    <VStack spacing="sp24">
      <VStack spacing="sp16">
        <CoinPictogram {...coin} />
        <HowEarnWorksHeaderSection title={title} subtitle={subtitle} />
      </VStack>
      <HowEarnWorksBenefitsSection items={benefits} />
      {children}
    </VStack>
  </Screen>
);
