import type { Account } from '@velto-common/wallet-types';
import { useForm, yup } from '@velto-native/forms';
import { useState } from 'react';
import { MAX_LENGTH_MESSAGE, MAX_LENGTH_SIGNATURE } from '../requests/signatureFormats';
import { useVerifyMessage, type VerifyResult } from '../requests/useDeviceMessages';

export const verifyMessageSchema = yup.object({
  address: yup.string().required(),
  message: yup.string().required().max(MAX_LENGTH_MESSAGE),
  signature: yup.string().required().max(MAX_LENGTH_SIGNATURE),
});

export type VerifyMessageValues = yup.InferType<typeof verifyMessageSchema>;

const EMPTY: VerifyMessageValues = { address: '', message: '', signature: '' };

export function useVerifyMessageForm(account: Account) {
  const verify = useVerifyMessage();
  const [judged, setJudged] = useState<VerifyMessageValues & { result: VerifyResult }>();
  const hookForm = useForm<VerifyMessageValues>({
    defaultValues: EMPTY,
    validation: verifyMessageSchema,
    mode: 'onSubmit',
  });
  const submit = hookForm.handleSubmit(async (values) => {
    setJudged(undefined);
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
