/*
 * Runs the form that verifies a signature and keeps the verdict together with the exact values it
 * was given for. A submit passes the schema, goes to the device and stores both. At each render
 * the stored values are compared with the fields, so a verdict shows only beside the text it
 * belongs to.
 */
import { injectAddressValidator } from '@velto-common/networks';
import { useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { useForm } from '@velto-native/forms';
import { useMemo, useState } from 'react';
import { useVerifyMessage, type VerifyResult } from '../requests/useDeviceMessages';
import { type VerifyMessageValues, verifyMessageSchema } from './verifyMessageSchema';

const EMPTY: VerifyMessageValues = { address: '', message: '', signature: '' };

export function useVerifyMessageForm(account: Account) {
  const verify = useVerifyMessage();
  const { addressValidator } = useServices(injectAddressValidator);
  const [judged, setJudged] = useState<VerifyMessageValues & { result: VerifyResult }>();
  // The schema needs the coin and the validator to judge an address, and gets them as context.
  const context = useMemo(
    () => ({ symbol: account.symbol, addressValidator }),
    [account.symbol, addressValidator],
  );
  const hookForm = useForm<VerifyMessageValues>({
    defaultValues: EMPTY,
    validation: verifyMessageSchema,
    mode: 'onSubmit',
    context,
  });
  const submit = hookForm.handleSubmit(async (values) => {
    setJudged(undefined);
    // What the device is asked about is what stands there.
    hookForm.setValue('address', values.address);
    // The schema may have tidied the pasted text. If the field kept the old form, it would differ
    // from the judged values and the verdict would not show.
    hookForm.setValue('signature', values.signature);
    // Stored with the values that were sent, so an edit made during the wait hides the verdict.
    setJudged({ ...values, result: await verify({ account, ...values }) });
  });
  const clear = () => {
    hookForm.reset(EMPTY);
    setJudged(undefined);
  };
  // A letter changed since, and nobody has judged what stands there now.
  const { address, message, signature } = hookForm.watch();
  const result =
    judged?.address === address && judged.message === message && judged.signature === signature
      ? judged.result
      : undefined;
  return {
    hookForm,
    submit,
    clear,
    isVerified: result === 'verified',
    isFailed: result === 'failed',
  };
}
