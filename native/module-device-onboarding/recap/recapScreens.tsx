// What to remember of the wallet that the device has now.
import { Box, HoldToConfirmButton, VStack } from '@velto-native/atoms';
import {
  SwipeableWalkthrough,
  SwipeableWalkthroughCloseButton,
  SwipeableWalkthroughScreenHeader,
  SwipeableWalkthroughStep,
  SwipeableWalkthroughStepHeader,
} from '@velto-native/device';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { Screen, useInterceptNativeNavigation } from '@velto-native/navigation';
import type { ComponentType } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useOnWalletRecapFinishedNavigation } from '../finish/finishing';
import { useExitAlert } from '../leaving';
import { type SecurityStep, WalletBackupRecapListItem } from './WalletBackupRecapListItem';

const WALLET_BACKUP_RECAP_STEPS = 4;
const WALLET_RECOVERY_RECAP_STEPS = 2;

const backup = 'moduleDeviceOnboarding.walletBackupRecapScreen';

const walletBackupSecuritySteps: readonly SecurityStep[] = [
  {
    icon: 'warning',
    label: `${backup}.step1.step1`,
    iconIntent: 'warning',
    connectorIntent: 'warning',
  },
  {
    icon: 'korvelZenta5',
    label: `${backup}.step1.step2`,
    iconIntent: 'neutral',
    connectorIntent: 'neutral',
  },
  {
    icon: 'textAa',
    label: `${backup}.step1.step3`,
    iconIntent: 'neutral',
    connectorIntent: 'brand',
  },
  { icon: 'check', label: `${backup}.step1.step4`, iconIntent: 'brand', connectorIntent: 'brand' },
];

type StepProps = { currentStepIndex: SharedValue<number> };
type RecapTextProps = { callout: TranslationKey; title: TranslationKey };

const WalletRecapStepContent = ({ callout, title }: RecapTextProps) => (
  <Box flex={1} justifyContent="center" marginBottom="sp16">
    <SwipeableWalkthroughStepHeader
      callout={<Translation id={callout} />}
      title={<Translation id={title} />}
    />
  </Box>
);

function HoldToFinish() {
  const { onWalletRecapFinishedNavigation } = useOnWalletRecapFinishedNavigation();
  return (
    <HoldToConfirmButton
      buttonLabelId="moduleDeviceOnboarding.walletBackupRecapScreen.step4.holdToConfirmButton"
      onSuccess={onWalletRecapFinishedNavigation}
      testID="@device-onboarding/hold-to-finish"
    />
  );
}

const WalletBackupRecapStep1 = (props: StepProps) => (
  <SwipeableWalkthroughStep
    {...props}
    totalSteps={WALLET_BACKUP_RECAP_STEPS}
    stepId="walletBackupRecapStep1"
    callout={<Translation id="moduleDeviceOnboarding.walletBackupRecapScreen.step1.callout" />}
    title={<Translation id="moduleDeviceOnboarding.walletBackupRecapScreen.step1.title" />}
  >
    <VStack spacing="sp32" marginTop="sp32">
      {walletBackupSecuritySteps.map((item, place) => (
        <WalletBackupRecapListItem
          key={item.label}
          {...item}
          isLast={place === walletBackupSecuritySteps.length - 1}
        />
      ))}
    </VStack>
  </SwipeableWalkthroughStep>
);

type TextStepProps = StepProps &
  RecapTextProps & { stepId?: string; totalSteps: number; isLast?: boolean };

const TextStep = ({ callout, title, isLast, ...step }: TextStepProps) => (
  <SwipeableWalkthroughStep {...step} continueButton={isLast && <HoldToFinish />}>
    <WalletRecapStepContent callout={callout} title={title} />
  </SwipeableWalkthroughStep>
);

const WalletBackupRecapStep2 = (props: StepProps) => (
  <TextStep
    {...props}
    totalSteps={WALLET_BACKUP_RECAP_STEPS}
    stepId="walletBackupRecapStep2"
    callout="moduleDeviceOnboarding.walletBackupRecapScreen.step2.callout"
    title="moduleDeviceOnboarding.walletBackupRecapScreen.step2.title"
  />
);
const WalletBackupRecapStep3 = (props: StepProps) => (
  <TextStep
    {...props}
    totalSteps={WALLET_BACKUP_RECAP_STEPS}
    stepId="walletBackupRecapStep3"
    callout="moduleDeviceOnboarding.walletBackupRecapScreen.step3.callout"
    title="moduleDeviceOnboarding.walletBackupRecapScreen.step3.title"
  />
);
const WalletBackupRecapStep4 = (props: StepProps) => (
  <TextStep
    {...props}
    totalSteps={WALLET_BACKUP_RECAP_STEPS}
    isLast
    callout="moduleDeviceOnboarding.walletBackupRecapScreen.step4.callout"
    title="moduleDeviceOnboarding.walletBackupRecapScreen.step4.title"
  />
);
const WalletRecoveryRecapStep1 = (props: StepProps) => (
  <TextStep
    {...props}
    totalSteps={WALLET_RECOVERY_RECAP_STEPS}
    stepId="walletRecoveryRecapStep1"
    callout="moduleDeviceOnboarding.walletRecoveryRecapScreen.step1.callout"
    title="moduleDeviceOnboarding.walletRecoveryRecapScreen.step1.title"
  />
);
const WalletRecoveryRecapStep2 = (props: StepProps) => (
  <TextStep
    {...props}
    totalSteps={WALLET_RECOVERY_RECAP_STEPS}
    isLast
    stepId="walletRecoveryRecapStep2"
    callout="moduleDeviceOnboarding.walletRecoveryRecapScreen.step2.callout"
    title="moduleDeviceOnboarding.walletRecoveryRecapScreen.step2.title"
  />
);

/** There is no way back from here: the wallet is there. */
function Recap({ steps }: { steps: readonly ComponentType<StepProps>[] }) {
  useInterceptNativeNavigation();
  const currentStepIndex = useSharedValue(0);
  const { handleExitButtonPress } = useExitAlert();
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      hasBottomInset={false}
      header={
        <SwipeableWalkthroughScreenHeader
          currentStepIndex={currentStepIndex}
          CustomBackButton={SwipeableWalkthroughCloseButton}
          onPressBack={handleExitButtonPress}
        />
      }
    >
      <SwipeableWalkthrough currentStepIndex={currentStepIndex} totalSteps={steps.length}>
        {steps.map((Step) => (
          <Step key={Step.name} currentStepIndex={currentStepIndex} />
        ))}
      </SwipeableWalkthrough>
    </Screen>
  );
}

const backupSteps = [
  WalletBackupRecapStep1,
  WalletBackupRecapStep2,
  WalletBackupRecapStep3,
  WalletBackupRecapStep4,
];
const recoverySteps = [WalletRecoveryRecapStep1, WalletRecoveryRecapStep2];

export const WalletBackupRecapScreen = () => <Recap steps={backupSteps} />;
export const WalletRecoveryRecapScreen = () => <Recap steps={recoverySteps} />;
