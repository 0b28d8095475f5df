import { BigNumber } from '@korvel/utils';
import { networkAmountToSmallestUnit } from '@velto-common/wallet-utils';
import { Button, HStack } from '@velto-native/atoms';
import { useWatch } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import { createOutput, type SendOutput, type SendOutputsFormValues } from '../form/formValues';
import { SwitchCoinControlButton } from './SwitchCoinControlButton';
import { useSendFormContext, useSendScope } from './sendScope';

/** What only networks with coins of their own kind can do: pay many at once, out of chosen coins. */
export function PaymentActions() {
  const { account, accountKey, symbol, isInSats, tokenContract } = useSendScope();
  const { getValues, setValue } = useSendFormContext();
  const amount = useWatch<SendOutputsFormValues, 'outputs', undefined, string>({
    name: 'outputs',
    compute: (outputs: SendOutput[]) =>
      outputs
        .map((output) => new BigNumber(output.amount || 0))
        .filter((one) => one.isFinite())
        .reduce((sum, one) => sum.plus(one), new BigNumber(0))
        .toFixed(),
  });
  if (account.networkType !== 'bitcoin') return null;
  const add = () =>
    setValue('outputs', [...getValues('outputs'), createOutput(tokenContract)], {
      shouldDirty: true,
    });
  return (
    <HStack spacing="sp8" flexWrap="wrap">
      <SwitchCoinControlButton
        accountKey={accountKey}
        amount={isInSats ? amount : networkAmountToSmallestUnit(amount, symbol)}
      />
      <Button
        size="small"
        intent="neutral"
        priority="secondary"
        iconLeft="plus"
        onPress={add}
        testID="@send/add-recipient"
      >
        <Translation id="moduleSend.outputs.addRecipient" />
      </Button>
    </HStack>
  );
}
