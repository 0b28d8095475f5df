import { exhaustive } from '@korvel/utils';
import { StackActions, useNavigation } from '@react-navigation/native';
import { selectIsDeviceConnectedAndAuthorized } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import type { SendFormError } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import {
  AppTabsRoutes,
  AuthorizeDeviceStackRoutes,
  HomeStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { LOST_ANSWER } from '@velto-native/transaction-management';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type EarnReviewErrorReaction, getEarnReviewErrorReaction } from './reviewErrors';

type EarnFlowKind = 'staking' | 'yield';
type Failure = Extract<EarnReviewErrorReaction, 'pendingConflict' | 'pushFailed' | 'signFailed'>;

/** The review's screen leaves by `pop`. */
type Leave = { pop: () => void };

export function useShowPushTransactionFailedDuringReviewAlert(
  flow: EarnFlowKind,
  { pop }: Leave,
): { showReviewAlert: (reaction: Failure) => void } {
  const { showAlert } = useAlert();
  const showReviewAlert = useCallback(
    (reaction: Failure) =>
      showAlert({
        pictogramVariant: 'critical',
        title: <Translation id={`earn.reviewAlerts.${flow}.${reaction}.title`} />,
        description: <Translation id={`earn.reviewAlerts.${flow}.${reaction}.description`} />,
        primaryButtonTitle: <Translation id="generic.buttons.goBack" />,
        primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
        onPressPrimaryButton: pop,
      }),
    [flow, pop, showAlert],
  );
  return { showReviewAlert };
}

/** The screens come to rest first. */
const ALERT_DELAY = 1000;
const disconnected = 'moduleSend.review.deviceDisconnectedAlert';
const home = {
  screen: AppTabsRoutes.HomeStack,
  params: { screen: HomeStackRoutes.Home, params: undefined },
} as const;

/** Schedules the alert, and answers what calls it off. */
export function useShowDeviceDisconnectedDuringEarnReviewAlert(): () => () => void {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { showAlert } = useAlert();
  return useCallback(() => {
    const show = () => {
      // Signing also fails where a server is silent: nobody should look for a cable then.
      if (selectIsDeviceConnectedAndAuthorized(getState()))
        return showAlert({
          pictogramVariant: 'critical',
          title: <Translation id="earn.reviewAlerts.notSigned.title" />,
          description: <Translation id="earn.reviewAlerts.notSigned.description" />,
          primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
        });
      showAlert({
        title: <Translation id={`${disconnected}.title`} />,
        description: <Translation id={`${disconnected}.description`} />,
        primaryButtonTitle: <Translation id={`${disconnected}.primaryButton`} />,
        primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
        onPressPrimaryButton: () =>
          navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, {
            screen: AuthorizeDeviceStackRoutes.DeviceConnectionGuard,
            params: { onCancelNavigationTarget: { name: RootStackRoutes.AppTabs, params: home } },
          }),
        secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
        secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
        onPressSecondaryButton: () =>
          navigation.dispatch(StackActions.popTo(RootStackRoutes.AppTabs, home)),
      });
    };
    const timer = setTimeout(show, ALERT_DELAY);
    return () => clearTimeout(timer);
  }, [getState, navigation, showAlert]);
}

const uncertain = 'moduleSend.review.outputs.errorAlert.uncertain';

export function useHandleEarnReviewError(
  flow: EarnFlowKind,
  leave: Leave,
): (failure?: SendFormError) => void {
  const { pop } = leave;
  const { showReviewAlert } = useShowPushTransactionFailedDuringReviewAlert(flow, leave);
  const showDisconnected = useShowDeviceDisconnectedDuringEarnReviewAlert();
  const { showAlert } = useAlert();
  return useCallback(
    (failure) => {
      const reaction = getEarnReviewErrorReaction(failure);
      switch (reaction) {
        case 'none':
          return;
        case 'popScreen':
          return pop();
        case 'pendingConflict':
        case 'pushFailed':
        case 'signFailed':
          return showReviewAlert(reaction);
        case 'deviceDisconnected':
          showDisconnected();
          return;
        case 'pushUncertain':
          // Sending it again sends the very same: the review stays.
          showAlert({
            type: LOST_ANSWER,
            pictogramVariant: 'warning',
            title: <Translation id={`${uncertain}.title`} />,
            description: <Translation id={`${uncertain}.description`} />,
            primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
          });
          return;
        default:
          exhaustive(reaction);
      }
    },
    [pop, showAlert, showDisconnected, showReviewAlert],
  );
}
