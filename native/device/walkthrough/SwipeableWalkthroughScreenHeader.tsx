import { GoBackIcon, ScreenHeader } from '@velto-native/navigation';
import type { ComponentType } from 'react';
import type { SharedValue } from 'react-native-reanimated';

type BackButtonProps = { onPress: () => void };

export const SwipeableWalkthroughCloseButton = ({ onPress }: BackButtonProps) => (
  <GoBackIcon closeActionType="close" closeAction={onPress} testID="@walkthrough/close" />
);

const BackButton = ({ onPress }: BackButtonProps) => (
  <GoBackIcon closeAction={onPress} testID="@walkthrough/back" />
);

type Props = {
  currentStepIndex: SharedValue<number>;
  /** Takes the place of the arrow that leads back step by step. */
  CustomBackButton?: ComponentType<BackButtonProps>;
  /** Leaves the walkthrough. */
  onPressBack: () => void;
};

export function SwipeableWalkthroughScreenHeader({
  currentStepIndex,
  CustomBackButton,
  onPressBack,
}: Props) {
  const goBack = () => {
    if (currentStepIndex.value > 0) currentStepIndex.value = Math.round(currentStepIndex.value) - 1;
    else onPressBack();
  };
  return (
    <ScreenHeader
      leftIcon={
        CustomBackButton ? (
          <CustomBackButton onPress={onPressBack} />
        ) : (
          <BackButton onPress={goBack} />
        )
      }
    />
  );
}
