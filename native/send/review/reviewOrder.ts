// The device asks for one thing after another, and the phone has a screen for each of the first ones.

import type { RouteProp } from '@react-navigation/native';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { type SendStackParamList, SendStackRoutes } from '@velto-native/navigation';
import {
  selectIsDestinationTagOutputConfirmed,
  selectIsReceiveAddressOutputConfirmed,
  selectReviewOutputs,
} from '@velto-native/transaction-management';
import { useEffect } from 'react';

type ReviewRoute =
  | SendStackRoutes.SendDestinationTagReview
  | SendStackRoutes.SendAddressReview
  | SendStackRoutes.SendOutputsReview;

/** The screen for what the device shows first. */
export const selectFirstReviewRoute = (state: RootState): ReviewRoute =>
  selectReviewOutputs(state)[0]?.type === 'destination-tag'
    ? SendStackRoutes.SendDestinationTagReview
    : SendStackRoutes.SendAddressReview;

const steps = {
  [SendStackRoutes.SendDestinationTagReview]: {
    selectIsConfirmed: selectIsDestinationTagOutputConfirmed,
    next: SendStackRoutes.SendAddressReview,
  },
  [SendStackRoutes.SendAddressReview]: {
    selectIsConfirmed: selectIsReceiveAddressOutputConfirmed,
    next: SendStackRoutes.SendOutputsReview,
  },
} as const;

/** Leaves for the next screen as soon as the device has its answer. */
export function useFollowDevice(name: keyof typeof steps) {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<SendStackParamList, keyof typeof steps>>();
  const { accountKey, tokenContract } = params;
  const { selectIsConfirmed, next } = steps[name];
  const isConfirmed = useSelector((state) =>
    selectIsConfirmed(state, 'send', accountKey, tokenContract),
  );
  useEffect(() => {
    if (isConfirmed) navigation.dispatch(StackActions.replace(next, { accountKey, tokenContract }));
  }, [isConfirmed, navigation, next, accountKey, tokenContract]);
  return { accountKey, tokenContract };
}
