/*
 * Walks a user through a check of the wallet backup: a two-step tutorial, the check itself, then a
 * good or a bad ending. The tutorial pushes the check screen, whose hook useCheckBackupOnMount
 * runs the check and navigates to the success or the fail screen by itself. Success leads on to a
 * recap; failure offers another try or a support screen. The header's exit is shared through
 * useExit, which uses the route name to decide what to report and whether a call to the device
 * must be cancelled.
 */
import { KorvelConnect } from '@korvel/connect';
import { KORVEL_SUPPORT_RECOVERY_ISSUES_URL } from '@korvel/urls';
import { StackActions, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { selectIsDeviceConnected } from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, Button, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import {
  ContinueOnKorvelScreenContent,
  SwipeableWalkthrough,
  SwipeableWalkthroughScreenHeader,
  SwipeableWalkthroughStep,
  SwipeableWalkthroughStepHeader,
} from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import {
  ChoiceFooter,
  createNativeStackNavigator,
  DeviceSettingsStackRoutes,
  DeviceCheckBackupStackRoutes as Routes,
  Screen,
  ScreenHeader,
  type ScreenProps,
  stackNavigationOptionsConfig,
  useInterceptNativeNavigation,
} from '@velto-native/navigation';
import { useCallback } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { DeviceQuestion } from '../flows/DeviceQuestionScreen';
import { useCheckBackupOnMount } from './checkBackup';

/**
 * This stack has no DeviceSettings route, so React Navigation hands the popTo up to a parent
 * stack, which drops the whole check at once. A plain goBack would only reach the previous step.
 */
function useReturnToSettings() {
  const navigation = useNavigation();
  return () => navigation.dispatch(StackActions.popTo(DeviceSettingsStackRoutes.DeviceSettings));
}

type ExitLocation = Exclude<Routes, Routes.CheckBackupRecap>;

/** Leaves the check from any of its steps. */
function useExit() {
  const { name } = useRoute();
  const { analytics } = useServices(injectNativeAnalytics);
  const returnToSettings = useReturnToSettings();
  return () => {
    // Closing at the recap sends nothing, while closing at the success screen, one step earlier,
    // still reports an exit with location CheckBackupSuccess. useRoute gives the name as a plain
    // string, hence the cast, which this test keeps in line with ExitLocation.
    if (name !== Routes.CheckBackupRecap)
      analytics.report({
        type: events.deviceSettingsCheckBackupExitedEvent.name,
        payload: { location: name as ExitLocation },
      });
    // The check screen is the one that starts a recoveryDevice call, so the other steps have
    // nothing to cancel. This also runs after the check has stopped without a verdict, because the
    // route name is still the same.
    if (name === Routes.CheckBackup) KorvelConnect.cancel();
    returnToSettings();
  };
}

/**
 * The type leaves out header, so a screen can't bring its own in place of the exit button. useExit
 * is called inside the JSX but without a condition, which keeps the order of hooks the same on
 * every render.
 */
const CheckBackupScreenWithExitButton = (props: Omit<ScreenProps, 'header'>) => (
  <Screen {...props} header={<ScreenHeader closeActionType="close" closeAction={useExit()} />} />
);

/**
 * Must equal the number of SwipeableWalkthroughStep children below.
 */
const TUTORIAL_STEPS = 2;

function CheckBackupTutorialScreen() {
  const navigation = useNavigation();
  // One shared value goes to the header, the walkthrough and both steps, so that they agree on the
  // current step. A Reanimated shared value changes without rendering this component again.
  const currentStepIndex = useSharedValue(0);
  const exit = useExit();
  const step = { currentStepIndex, totalSteps: TUTORIAL_STEPS };
  const start = () => navigation.dispatch(StackActions.push(Routes.CheckBackup));
  // Builds three translation keys from the step number: text(2) reads step2.callout, step2.title
  // and step2.description. A third step needs its own keys, a wider type here and a larger
  // TUTORIAL_STEPS.
  const text = (number: 1 | 2) => (
    <Box flex={1} justifyContent="center">
      <SwipeableWalkthroughStepHeader
        callout={
          <Translation id={`moduleCheckBackup.checkBackupTutorialScreen.step${number}.callout`} />
        }
        title={
          <Translation id={`moduleCheckBackup.checkBackupTutorialScreen.step${number}.title`} />
        }
        description={
          <Translation
            id={`moduleCheckBackup.checkBackupTutorialScreen.step${number}.description`}
          />
        }
      />
    </Box>
  );
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      hasBottomInset={false}
      header={
        <SwipeableWalkthroughScreenHeader currentStepIndex={currentStepIndex} onPressBack={exit} />
      }
    >
      <SwipeableWalkthrough {...step}>
        <SwipeableWalkthroughStep {...step} stepId="checkBackupTutorialStep1">
          {text(1)}
        </SwipeableWalkthroughStep>
        <SwipeableWalkthroughStep
          {...step}
          stepId="checkBackupTutorialStep2"
          continueButton={
            <Button isFullWidth onPress={start} testID="@check-backup/start">
              <Translation id="moduleCheckBackup.checkBackupTutorialScreen.step2.startButton" />
            </Button>
          }
        >
          {text(2)}
        </SwipeableWalkthroughStep>
      </SwipeableWalkthrough>
    </Screen>
  );
}

/**
 * One screen serves the whole run. While the check is tried or pauses between tries, isStopped is
 * false and the question shows, with another title when the device is disconnected. Once the hook
 * gives up without a verdict, the same screen offers checkAgain. A verdict isn't rendered here,
 * since the hook navigates away.
 */
function DeviceCheckBackupScreen() {
  useInterceptNativeNavigation();
  const { isStopped, checkAgain } = useCheckBackupOnMount();
  const isConnected = useSelector(selectIsDeviceConnected);
  return (
    <CheckBackupScreenWithExitButton isScrollable={false} noBottomPadding>
      {isStopped ? (
        <ContinueOnKorvelScreenContent
          titleTxKey="moduleCheckBackup.checkBackupScreen.stopped"
          actionLabelTxKey="generic.buttons.tryAgain"
          onActionPress={checkAgain}
        />
      ) : (
        <DeviceQuestion
          titleTxKey={`moduleCheckBackup.checkBackupScreen.${isConnected ? 'title' : 'disconnected'}`}
        />
      )}
    </CheckBackupScreenWithExitButton>
  );
}

function DeviceCheckBackupSuccessScreen() {
  const navigation = useNavigation();
  return (
    <CheckBackupScreenWithExitButton
      footer={
        <Button
          isFullWidth
          onPress={() => navigation.dispatch(StackActions.push(Routes.CheckBackupRecap))}
          testID="@check-backup/continue"
        >
          <Translation id="generic.buttons.continue" />
        </Button>
      }
    >
      <VStack flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="success"
          titleVariant="headline-md"
          title={<Translation id="moduleCheckBackup.checkBackupSuccessScreen.title" />}
        />
      </VStack>
    </CheckBackupScreenWithExitButton>
  );
}

/**
 * Both ways out end in returnToSettings: the button calls it directly, and the header goes through
 * useExit, which neither reports nor cancels for this route.
 */
function DeviceCheckBackupRecapScreen() {
  const returnToSettings = useReturnToSettings();
  return (
    <CheckBackupScreenWithExitButton
      footer={
        <Button isFullWidth onPress={returnToSettings} testID="@check-backup/got-it">
          <Translation id="generic.buttons.gotIt" />
        </Button>
      }
    >
      <VStack flex={1} justifyContent="center">
        <SwipeableWalkthroughStepHeader
          callout={<Translation id="moduleCheckBackup.checkBackupRecapScreen.callout" />}
          title={<Translation id="moduleCheckBackup.checkBackupRecapScreen.title" />}
          description={<Translation id="moduleCheckBackup.checkBackupRecapScreen.description" />}
        />
      </VStack>
    </CheckBackupScreenWithExitButton>
  );
}

function DeviceCheckBackupFailScreen() {
  const navigation = useNavigation();
  return (
    <CheckBackupScreenWithExitButton
      footer={
        <ChoiceFooter
          primary={{
            // popTo removes this screen and goes back to the check screen that is still open
            // below, with its state kept. A push would stack another check screen for each failed
            // try.
            onPress: () => navigation.dispatch(StackActions.popTo(Routes.CheckBackup)),
            children: <Translation id="generic.buttons.tryAgain" />,
            testID: '@check-backup/try-again',
          }}
          secondary={{
            onPress: () => navigation.dispatch(StackActions.push(Routes.CheckBackupSupport)),
            children: <Translation id="moduleCheckBackup.checkBackupFailScreen.helpButton" />,
            testID: '@check-backup/help',
          }}
        />
      }
    >
      <VStack flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="critical"
          titleVariant="headline-md"
          title={<Translation id="moduleCheckBackup.checkBackupFailScreen.title" />}
          subtitle={<Translation id="moduleCheckBackup.checkBackupFailScreen.subtitle" />}
        />
      </VStack>
    </CheckBackupScreenWithExitButton>
  );
}

function DeviceCheckBackupSupportScreen() {
  const openLink = useOpenLink();
  const { analytics } = useServices(injectNativeAnalytics);
  // Reports each time the screen gains focus. The callback is memoised because useFocusEffect runs
  // again when it gets a new function, so an inline one would send an event for every render.
  useFocusEffect(
    useCallback(
      () => analytics.report({ type: events.deviceSettingsCheckBackupSupportEvent.name }),
      [analytics],
    ),
  );
  return (
    <CheckBackupScreenWithExitButton
      footer={
        <Button
          isFullWidth
          iconLeft="arrowSquareOut"
          onPress={() => openLink(`${KORVEL_SUPPORT_RECOVERY_ISSUES_URL}#open-chat`)}
        >
          <Translation id="moduleCheckBackup.checkBackupSupportScreen.button" />
        </Button>
      }
    >
      <VStack flex={1} justifyContent="center">
        <PictogramTitleHeader
          variant="success"
          icon="chatsTeardrop"
          titleVariant="headline-md"
          title={<Translation id="moduleCheckBackup.checkBackupSupportScreen.title" />}
          subtitle={<Translation id="moduleCheckBackup.checkBackupSupportScreen.description" />}
        />
      </VStack>
    </CheckBackupScreenWithExitButton>
  );
}

const Stack = createNativeStackNavigator();

/**
 * No initialRouteName is given, so the stack opens with the first screen listed.
 * useNavigateToCheckBackup names only the stack and relies on this to land on the tutorial; the
 * other screens are reached by name, so their order is free.
 */
export function DeviceCheckBackupStackNavigator() {
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      <Stack.Screen name={Routes.CheckBackupTutorial} component={CheckBackupTutorialScreen} />
      <Stack.Screen name={Routes.CheckBackup} component={DeviceCheckBackupScreen} />
      <Stack.Screen name={Routes.CheckBackupSuccess} component={DeviceCheckBackupSuccessScreen} />
      <Stack.Screen name={Routes.CheckBackupRecap} component={DeviceCheckBackupRecapScreen} />
      <Stack.Screen name={Routes.CheckBackupFail} component={DeviceCheckBackupFailScreen} />
      <Stack.Screen name={Routes.CheckBackupSupport} component={DeviceCheckBackupSupportScreen} />
    </Stack.Navigator>
  );
}
