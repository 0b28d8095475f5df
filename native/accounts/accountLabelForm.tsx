import { Text } from '@velto-native/atoms';
import { type FormHandle, useForm, useWatch, yup } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';

export const MAX_ACCOUNT_LABEL_LENGTH = 30;
export const ALMOST_MAX_ACCOUNT_LABEL_LENGTH = 25;

const accountLabelSchema = yup.object({
  accountLabel: yup.string().trim().required().max(MAX_ACCOUNT_LABEL_LENGTH),
});

export type AccountLabelFormValues = yup.InferType<typeof accountLabelSchema>;

export const useAccountLabelForm = (accountLabel: string): FormHandle<AccountLabelFormValues> =>
  useForm<AccountLabelFormValues>({
    defaultValues: { accountLabel },
    validation: accountLabelSchema,
  });

type AccountLabelFieldHintProps = { formControl: FormHandle<AccountLabelFormValues>['control'] };

const getColor = (length: number) => {
  if (length > MAX_ACCOUNT_LABEL_LENGTH) return 'contentCritical';
  return length > ALMOST_MAX_ACCOUNT_LABEL_LENGTH ? 'contentWarning' : 'contentSecondary';
};

/** How much of the longest label is used up. */
export function AccountLabelFieldHint({ formControl }: AccountLabelFieldHintProps) {
  const current = useWatch({ control: formControl, name: 'accountLabel' })?.length ?? 0;
  return (
    <Text variant="body-xs" color={getColor(current)}>
      <Translation
        id="accounts.accountLabelFieldHint.letterCount"
        values={{ current, max: MAX_ACCOUNT_LABEL_LENGTH }}
      />
    </Text>
  );
}
