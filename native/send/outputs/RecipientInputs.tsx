import { HStack, IconButton, VStack } from '@velto-native/atoms';
import { useWatch } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { AmountInputs } from '../amount/AmountInputs';
import { getOutputFieldName } from '../form/formValues';
import { AddressInput } from '../recipient/AddressInput';
import { DestinationTagInput } from './DestinationTagInput';
import { SendFormLabelEditable } from './SendFormLabelEditable';
import { useSendFormContext } from './sendScope';

type RecipientInputsProps = {
  index: number;
  /** Set when there are several. */
  onRemove?: () => void;
};

export function RecipientInputs({ index, onRemove }: RecipientInputsProps) {
  const { translate } = useTranslate();
  const number = index + 1;
  const { control, setValue } = useSendFormContext();
  const labelField = getOutputFieldName(index, 'label');
  const label = useWatch({ control, name: labelField });
  return (
    <VStack spacing="sp24">
      <HStack alignItems="flex-start" spacing="sp8">
        <VStack flex={1}>
          <AddressInput
            index={index}
            label={
              onRemove
                ? translate('moduleSend.outputs.recipient', { number })
                : translate('moduleSend.outputs.to')
            }
          />
        </VStack>
        {onRemove && (
          <IconButton
            iconName="trash"
            intent="neutral"
            priority="secondary"
            size="medium"
            accessibilityLabel={translate('moduleSend.outputs.removeRecipient', { number })}
            onPress={onRemove}
          />
        )}
      </HStack>
      <VStack spacing="sp8">
        <AmountInputs index={index} />
        <SendFormLabelEditable
          label={label}
          onLabelChange={(text) => setValue(labelField, text, { shouldDirty: true })}
        />
      </VStack>
      <DestinationTagInput />
    </VStack>
  );
}
