import { HStack, IconButton, VStack } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { AmountInputs } from '../amount/AmountInputs';
import { AddressInput } from '../recipient/AddressInput';
import { DestinationTagInput } from './DestinationTagInput';
import { useSendScope } from './sendScope';

const NETWORKS_WITH_TAGS = ['ripple', 'stellar'];

type RecipientInputsProps = {
  index: number;
  /** Set when there are several. */
  onRemove?: () => void;
};

export function RecipientInputs({ index, onRemove }: RecipientInputsProps) {
  const { account } = useSendScope();
  const { translate } = useTranslate();
  const number = index + 1;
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
      <AmountInputs index={index} />
      {NETWORKS_WITH_TAGS.includes(account.networkType) && <DestinationTagInput />}
    </VStack>
  );
}
