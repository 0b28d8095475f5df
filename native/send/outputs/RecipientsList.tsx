import { VStack } from '@velto-native/atoms';
import { useWatch } from '@velto-native/forms';
import type { SendOutputsFormValues } from '../form/formValues';
import { RecipientInputs } from './RecipientInputs';
import { useSendFormContext } from './sendScope';

export function RecipientsList() {
  const { getValues, setValue } = useSendFormContext();
  const count = useWatch<SendOutputsFormValues, 'outputs', undefined, number>({
    name: 'outputs',
    compute: (outputs) => outputs.length,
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
    </VStack>
  );
}
