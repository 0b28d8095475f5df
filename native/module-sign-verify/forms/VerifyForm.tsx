/*
 * Shows the fields for an address, a message and a signature, and says whether they belong
 * together. The hook holds the form, sends the request and judges the answer; this component draws
 * the fields and banners and fills them from outside. Values that arrive from the signing form
 * replace what was typed, but are not submitted: the user still presses the button.
 */
import type { Account } from '@velto-common/wallet-types';
import { BannerInline, Button, ButtonPair, VStack } from '@velto-native/atoms';
import { AddressField, Form } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useEffect } from 'react';
import { MessageField } from './MessageField';
import { useVerifyMessageForm } from './useVerifyMessageForm';
import type { VerifyMessageValues } from './verifyMessageSchema';

export const VERIFY_SUCCESS = '@signVerify/verify-success';
const TEXTS = 'moduleAccountManagement.signAndVerify';

type VerifyFormProps = {
  account: Account;
  /** What was signed just now. */
  initialValues?: VerifyMessageValues;
};

export function VerifyForm({ account, initialValues }: VerifyFormProps) {
  const { translate } = useTranslate();
  // The two flags are never true together. Both are false before a check, during one, and after an
  // edit to what was checked.
  const { hookForm, submit, clear, isVerified, isFailed } = useVerifyMessageForm(account);
  // Runs on mount and when another object arrives. Without one the fields keep what they hold, so
  // that merely opening the tab loses nothing.
  useEffect(() => {
    if (!initialValues) return;
    // Picked one by one, because the object from the signing form can carry more, such as a public
    // key, that is no field here.
    const { address, message, signature } = initialValues;
    // An earlier verdict needs no clearing: it is tied to the values it was given for and
    // disappears when they differ.
    hookForm.reset({ address, message, signature });
  }, [initialValues, hookForm.reset]);
  return (
    <Form form={hookForm}>
      <VStack spacing="sp16">
        <MessageField
          name="message"
          label={translate(`${TEXTS}.message`)}
          testID="@signVerify/verify/message"
        />
        <AddressField
          name="address"
          label={translate(`${TEXTS}.address`)}
          testID="@signVerify/verify/address"
        />
        <MessageField
          name="signature"
          label={translate(`${TEXTS}.signature`)}
          numberOfLines={4}
          testID="@signVerify/verify/signature"
        />
        {isVerified && (
          <BannerInline
            intent="brand"
            title={<Translation id={`${TEXTS}.verified`} />}
            testID={VERIFY_SUCCESS}
          />
        )}
        {isFailed && (
          <BannerInline
            intent="critical"
            title={<Translation id={`${TEXTS}.notVerified`} />}
            testID="@signVerify/verify-failed"
          />
        )}
        <ButtonPair>
          <Button
            isFullWidth
            intent="neutral"
            priority="secondary"
            onPress={clear}
            testID="@signVerify/verify/clear"
          >
            <Translation id={`${TEXTS}.clear`} />
          </Button>
          <Button isFullWidth onPress={submit} testID="@signVerify/verify/submit">
            <Translation id={`${TEXTS}.verify`} />
          </Button>
        </ButtonPair>
      </VStack>
    </Form>
  );
}
