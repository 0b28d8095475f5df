import type { IconName } from '@velto-native/icons';
import { type ReactNode, useState } from 'react';
import { LinearTransition } from 'react-native-reanimated';
import { HStack, VStack } from './Box';
import { Button } from './Button';
import { AnimatedContainerCard } from './Card';
import { IconCircle } from './marks';
import { Text } from './Text';

type ButtonsActionType = 'default' | 'destructive';

type CardStepperItemProps = {
  isChecked: boolean;
  isOpened: boolean;
  icon: IconName;
  header: ReactNode;
  description: ReactNode;
  buttonsActionType: ButtonsActionType;
  primaryButtonText: ReactNode;
  secondaryButtonText?: ReactNode;
  onConfirm: () => void;
  onPressSecondaryButton: () => void;
};

const CardStepperItem = ({
  isChecked,
  isOpened,
  icon,
  header,
  description,
  buttonsActionType,
  primaryButtonText,
  secondaryButtonText,
  onConfirm,
  onPressSecondaryButton,
}: CardStepperItemProps) => {
  const intent = buttonsActionType === 'destructive' ? 'critical' : 'brand';
  const isWaiting = !isChecked && !isOpened;
  return (
    <AnimatedContainerCard layout={LinearTransition.duration(200)} noShadow={isWaiting}>
      <VStack spacing="sp16">
        <HStack spacing="sp12" alignItems="center">
          <IconCircle
            name={isChecked ? 'check' : icon}
            intent={isChecked ? 'brand' : isOpened ? intent : 'neutral'}
          />
          <Text
            variant="body-md-strong"
            color={isOpened ? 'contentPrimary' : 'contentSecondary'}
            style={{ flex: 1 }}
          >
            {header}
          </Text>
        </HStack>
        {isOpened && (
          <>
            <Text color="contentSecondary">{description}</Text>
            <VStack spacing="sp12">
              <Button intent={intent} size="medium" onPress={onConfirm}>
                {primaryButtonText}
              </Button>
              {secondaryButtonText !== undefined && (
                <Button
                  intent="neutral"
                  priority="secondary"
                  size="medium"
                  onPress={onPressSecondaryButton}
                >
                  {secondaryButtonText}
                </Button>
              )}
            </VStack>
          </>
        )}
      </VStack>
    </AnimatedContainerCard>
  );
};

type Step<Parameter> = Pick<CardStepperItemProps, 'icon' | 'header' | 'description'> & {
  secondaryButtonParameter?: Parameter;
};

type CardStepperProps<Parameter> = {
  /** From 1 upwards, without gaps. */
  stepToContentMap: Record<number, Step<Parameter>>;
  onFinish: () => void;
  onPressSecondaryButton?: (parameter: Parameter | undefined) => void;
  primaryButtonText: ReactNode;
  secondaryButtonText?: ReactNode;
  buttonsActionType?: ButtonsActionType;
};

/** Things to confirm one after the other. */
export function CardStepper<Parameter>({
  stepToContentMap,
  onFinish,
  onPressSecondaryButton,
  buttonsActionType = 'default',
  ...texts
}: CardStepperProps<Parameter>) {
  const [currentStep, setCurrentStep] = useState(1);
  const steps = Object.entries(stepToContentMap).map(([step, content]) => ({
    step: Number(step),
    ...content,
  }));
  const confirm = () => (currentStep < steps.length ? setCurrentStep(currentStep + 1) : onFinish());
  return (
    <VStack spacing="sp16">
      {steps.map(({ step, secondaryButtonParameter, ...content }) => (
        <CardStepperItem
          key={step}
          {...content}
          {...texts}
          isChecked={currentStep > step}
          isOpened={currentStep === step}
          buttonsActionType={buttonsActionType}
          onConfirm={confirm}
          onPressSecondaryButton={() => onPressSecondaryButton?.(secondaryButtonParameter)}
        />
      ))}
    </VStack>
  );
}
