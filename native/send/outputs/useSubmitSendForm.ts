import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { cancelSignSendFormTransactionThunk } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { useWithAccountDevice } from '@velto-native/device-manager';
import { type NavigationTarget, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { selectSendFormReviewButtonRequestsCount } from '@velto-native/transaction-management';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { constructFormDraft, getOutputFieldName } from '../form/formValues';
import { isNameUsable } from '../form/schema';
import { useSignAndReview } from '../review/useSignAndReview';
import { getCompositionKey } from './composer';
import type { SendForm } from './useSendForm';

type Payment = { accountKey: AccountKey; tokenContract?: string };

/** Signs what is in the form and nothing else: once, and only as it was composed. */
export function useSubmitSendForm(
  payment: Payment,
  { form, formState: typed, context, feeLevel, selectedUtxos, settle }: SendForm,
  isLeft: RefObject<boolean>,
): { isSubmitting: boolean; submit: () => void } {
  const { tokenContract } = payment;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const signAndReview = useSignAndReview(payment);
  const [isSubmitting, setIsSubmitting] = useState(false);
  // State is too late for two presses in a row.
  const isBusy = useRef(false);

  useEffect(
    () => () => {
      if (isBusy.current) dispatch(cancelSignSendFormTransactionThunk());
    },
    [dispatch],
  );

  // Networks may take long before the device is asked. What is typed meanwhile makes another payment, and nobody may confirm
  // the old one for it. Below the review the form only follows prices.
  const askedFor = useRef<string>(undefined);
  const key = getCompositionKey(typed);
  useEffect(() => {
    if (askedFor.current === undefined || askedFor.current === key) return;
    if (selectSendFormReviewButtonRequestsCount(getState()) === 0)
      dispatch(cancelSignSendFormTransactionThunk());
  }, [dispatch, getState, key]);

  const prepare = async () => {
    const composition = await settle();
    const isValid = await form.trigger(undefined, { shouldFocus: true });
    const formValues = form.getValues();
    const unresolved = formValues.outputs.findIndex(
      (output) => !isNameUsable(output, context, false),
    );
    if (unresolved >= 0)
      form.setError(getOutputFieldName(unresolved, 'address'), {
        message: 'moduleSend.outputs.errors.nameNotResolved',
      });
    if (!isValid || unresolved >= 0) return undefined;
    if (!composition || composition.hasFailed) {
      form.setError(getOutputFieldName(0, 'amount'), {
        message: 'moduleSend.outputs.errors.unreachable',
      });
      return undefined;
    }
    const formState = constructFormDraft({ formValues, tokenContract, feeLevel, selectedUtxos });
    // The user may have typed on while the last key was composed.
    if (getCompositionKey(formState) !== getCompositionKey(composition.formState)) return undefined;
    const transaction = composition.levels[feeLevel.label];
    return transaction?.type === 'final' ? { transaction, formState } : undefined;
  };

  const signNow = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsSubmitting(true);
    try {
      const order = await prepare();
      if (!order || isLeft.current) return;
      askedFor.current = getCompositionKey(order.formState);
      await signAndReview({ ...order, isLeft });
    } finally {
      askedFor.current = undefined;
      isBusy.current = false;
      setIsSubmitting(false);
    }
  };
  const ownScreen: NavigationTarget = {
    name: RootStackRoutes.SendStack,
    params: { screen: SendStackRoutes.SendOutputs, params: payment },
  };
  const submit = useWithAccountDevice(payment.accountKey, ownScreen, signNow);
  return { isSubmitting, submit };
}
