import { Box, Button, Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWalkthroughPosition } from './walkthroughContext';

type HeaderProps = { callout?: ReactNode; title?: ReactNode; description?: ReactNode };

export const SwipeableWalkthroughStepHeader = ({ callout, title, description }: HeaderProps) =>
  callout && title ? (
    <VStack spacing="sp8" alignItems="center">
      <VStack spacing="sp12" alignItems="center">
        <Text variant="body-md-strong" color="contentBrand" textAlign="center">
          {callout}
        </Text>
        <Text
          role="heading"
          variant="headline-md"
          textAlign="center"
          style={{ letterSpacing: -1.4 }}
        >
          {title}
        </Text>
      </VStack>
      {description && (
        <Text color="contentSecondary" textAlign="center">
          {description}
        </Text>
      )}
    </VStack>
  ) : null;

export type SwipeableWalkthroughStepProps = HeaderProps & {
  currentStepIndex: SharedValue<number>;
  totalSteps: number;
  /** For tests to find it by. */
  stepId?: string;
  /** In place of the button that leads to the next step. */
  continueButton?: ReactNode;
  children?: ReactNode;
};

/** Scrolls within itself where text is large; the way on stays in sight. */
export function SwipeableWalkthroughStep({
  stepId,
  continueButton,
  children,
  ...texts
}: SwipeableWalkthroughStepProps) {
  const { isCurrent, showNextStep } = useWalkthroughPosition();
  const { sp16 } = useNativeStyles().utils.spacings;
  const { bottom } = useSafeAreaInsets();
  return (
    <Box flex={1} testID={stepId && `@walkthrough/${stepId}`}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: sp16, paddingVertical: 24 }}
      >
        <SwipeableWalkthroughStepHeader {...texts} />
        {children}
      </ScrollView>
      {/* A step out of sight has nothing to press, also not with a keyboard. */}
      <Box paddingHorizontal="sp16" style={{ minHeight: 52, marginBottom: sp16 + bottom }}>
        {isCurrent &&
          (continueButton ?? (
            <Button isFullWidth onPress={showNextStep} testID="@walkthrough/continue">
              <Translation id="generic.buttons.continue" />
            </Button>
          ))}
      </Box>
    </Box>
  );
}
