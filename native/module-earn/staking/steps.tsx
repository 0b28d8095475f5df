import { type Step, StepList } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';

export enum StakingDetailModalStep {
  TransactionConfirmed = 'TransactionConfirmed',
  InProgress = 'InProgress',
  Completed = 'Completed',
}

const ORDER = Object.values(StakingDetailModalStep);

type IndicatorStep = { id: StakingDetailModalStep; label: ReactNode };
type EarnModalStepIndicatorProps = { currentStepIndex: number; steps: readonly IndicatorStep[] };

const getState = (place: number, current: number, last: number): Step['state'] => {
  if (place < current || current === last) return 'done';
  return place === current ? 'active' : 'open';
};

export const EarnModalStepIndicator = ({
  currentStepIndex,
  steps,
}: EarnModalStepIndicatorProps) => (
  <StepList
    testID="@staking/steps"
    steps={steps.map(({ label }, place) => ({
      title: label,
      state: getState(place, currentStepIndex, steps.length - 1),
    }))}
  />
);

type StakingManagementModalStepIndicatorProps = {
  currentStep: StakingDetailModalStep;
  inProgressLabel: ReactNode;
  completedLabel: ReactNode;
};

export const StakingManagementModalStepIndicator = ({
  currentStep,
  inProgressLabel,
  completedLabel,
}: StakingManagementModalStepIndicatorProps) => (
  <EarnModalStepIndicator
    currentStepIndex={Math.max(ORDER.indexOf(currentStep), 0)}
    steps={[
      {
        id: StakingDetailModalStep.TransactionConfirmed,
        label: (
          <Translation id="earn.stakingManagementScreen.pendingItemModal.stepTransactionConfirmed" />
        ),
      },
      { id: StakingDetailModalStep.InProgress, label: inProgressLabel },
      { id: StakingDetailModalStep.Completed, label: completedLabel },
    ]}
  />
);
