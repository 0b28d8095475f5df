import { useServices } from '@velto-common/redux-utils';
import type { FeeLevelLabel } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Text, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  type CustomFeeValues,
  FeesContent,
  toCustomFeeLevel,
} from '@velto-native/transaction-management';
import { useSendScope } from './sendScope';
import type { SendForm } from './useSendForm';

type FeeChoiceProps = Pick<SendForm, 'setFeeLevel' | 'areFeesLoading' | 'formState'>;

/** What the network takes for the payment, and how fast it is for that. */
export function FeeChoice({ setFeeLevel, areFeesLoading, formState }: FeeChoiceProps) {
  const { accountKey, symbol, levels, lastLevels, feeLevel } = useSendScope();
  const { analytics } = useServices(injectNativeAnalytics);
  const report = (value: FeeLevelLabel) =>
    analytics.report({ type: events.sendFeeLevelChangedEvent.name, payload: { value } });
  return (
    <VStack spacing="sp8">
      <Text>
        <Translation id="moduleSend.outputs.fee" />
      </Text>
      <FeesContent
        accountKey={accountKey}
        symbol={symbol}
        feeLevels={levels ?? lastLevels ?? {}}
        areFeesLoading={areFeesLoading}
        selectedFeeLevel={feeLevel.label}
        formDraft={formState}
        onSelectedFeeLevel={(label) => {
          report(label);
          setFeeLevel({ label, feePerUnit: '', blocks: 0 });
        }}
        onCustomFeeSet={(values: CustomFeeValues) => {
          report('custom');
          setFeeLevel(toCustomFeeLevel(values, values.customMaxFeePerGas !== ''));
        }}
      />
    </VStack>
  );
}
