import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import type { Ref } from 'react';
import { StakingDetailModalStep, StakingManagementModalStepIndicator } from '../steps';

const texts = 'earn.stakingManagementScreen.pendingItemModal';

type Props = {
  ref: Ref<BottomSheetHandle>;
  item: 'joining' | 'comingBack';
  /** The transaction isn't in a block yet. */
  isConfirming: boolean;
  date: string;
  onClose: () => void;
};

/** Explains what a part of the stake waits for. */
export const PendingItemSheet = ({ ref, item, isConfirming, date, onClose }: Props) => (
  <BottomSheetModal
    ref={ref}
    title={<Translation id={`${texts}.${item}.title`} />}
    testID={`@staking/pending-item/${item}`}
  >
    <VStack spacing="sp24" paddingBottom="sp16">
      <StakingManagementModalStepIndicator
        currentStep={
          isConfirming
            ? StakingDetailModalStep.TransactionConfirmed
            : StakingDetailModalStep.InProgress
        }
        inProgressLabel={<Translation id={`${texts}.${item}.inProgress`} />}
        completedLabel={<Translation id={`${texts}.${item}.completed`} values={{ date }} />}
      />
      <Text variant="body-sm" color="contentSecondary">
        <Translation id={`${texts}.${item}.description`} />
      </Text>
      <Button onPress={onClose}>
        <Translation id="generic.buttons.gotIt" />
      </Button>
    </VStack>
  </BottomSheetModal>
);
