import { Button, VStack } from '@velto-native/atoms';
import { Form, TextInputField, useForm, yup } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useSyncLabelForm } from './useSyncLabelForm';

/** What the synced tables take. */
export const MAX_LABEL_LENGTH = 1000;

// Empty is allowed: it takes the label away.
const schema = yup.object({ label: yup.string().max(MAX_LABEL_LENGTH).defined() });
const toValues = (label: string | null) => ({ label: label ?? '' });

type LabelEditFormProps = { label: string | null; onSubmit: (label: string) => void };

export function LabelEditForm({ label, onSubmit }: LabelEditFormProps) {
  const { translate } = useTranslate();
  const form = useForm({ defaultValues: toValues(label), validation: schema });
  useSyncLabelForm({ form, label, getResetValues: toValues });
  const submit = form.handleSubmit((values) => onSubmit(values.label.trim()));
  return (
    <Form form={form}>
      <VStack spacing="sp16">
        <TextInputField
          name="label"
          label={translate('veltoSync.label.field')}
          autoFocus
          onSubmitEditing={submit}
          testID="@velto-sync/label/input"
        />
        <Button isFullWidth onPress={submit} testID="@velto-sync/label/submit">
          <Translation id="veltoSync.label.submit" />
        </Button>
      </VStack>
    </Form>
  );
}
