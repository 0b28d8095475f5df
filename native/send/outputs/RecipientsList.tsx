import { Button, VStack } from '@velto-native/atoms';
import { useWatch } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import { createOutput, type SendOutputsFormValues } from '../form/formValues';
import { RecipientInputs } from './RecipientInputs';
import { useSendFormContext, useSendScope } from './sendScope';

/** Others pay one recipient with each transaction. */
const NETWORKS_WITH_SEVERAL_RECIPIENTS = ['bitcoin'];

export function RecipientsList() {
  const { account, tokenContract } = useSendScope();
  const { getValues, setValue } = useSendFormContext();
  const count = useWatch<SendOutputsFormValues, 'outputs', undefined, number>({
    name: 'outputs',
    compute: (outputs) => outputs.length,
  });

  const add = () =>
    setValue('outputs', [...getValues('outputs'), createOutput(tokenContract)], {
      shouldDirty: true,
    });
  const remove = (removed: number) => {
    const { outputs, setMaxOutputId: max } = getValues();
    if (max === removed) setValue('setMaxOutputId', undefined);
    else if (max !== undefined && max > removed) setValue('setMaxOutputId', max - 1);
    setValue(
      'outputs',
      outputs.filter((_, index) => index !== removed),
      { shouldDirty: true },
    );
  };

  return (
    <VStack spacing="sp32">
      {Array.from({ length: count }, (_, index) => (
        <RecipientInputs
          // biome-ignore lint/suspicious/noArrayIndexKey: the fields are named after their places
          key={index}
          index={index}
          onRemove={count > 1 ? () => remove(index) : undefined}
        />
      ))}
      {NETWORKS_WITH_SEVERAL_RECIPIENTS.includes(account.networkType) && (
        <Button
          size="small"
          intent="neutral"
          priority="secondary"
          iconLeft="plus"
          onPress={add}
          style={{ alignSelf: 'flex-start' }}
          testID="@send/add-recipient"
        >
          <Translation id="moduleSend.outputs.addRecipient" />
        </Button>
      )}
    </VStack>
  );
}
