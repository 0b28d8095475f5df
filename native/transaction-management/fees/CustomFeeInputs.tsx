import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkType } from '@velto-common/wallet-config';
import { isEip1559 } from '@velto-common/wallet-utils';
import { Text, VStack } from '@velto-native/atoms';
import { getFeeUnits, useTypedAmounts } from '@velto-native/formatters';
import {
  type AmountTransformer,
  decimalTransformer,
  integerTransformer,
  TextInputField,
  useFormContext,
} from '@velto-native/forms';
import { type TranslationKey, useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useFeeLevelFacts } from './FeeOption';
import type { CustomFeeValues, FeesFormValues } from './feeValues';

const texts = 'transactionManagement.fees.custom.bottomSheet';

type FieldProps = {
  name: keyof CustomFeeValues;
  label: TranslationKey;
  unit?: string;
  hint?: string;
  transform?: AmountTransformer;
};

function FeeField({ name, label, unit, hint, transform = decimalTransformer }: FieldProps) {
  const { translate } = useTranslate();
  const { setValue, getValues } = useFormContext<FeesFormValues>();
  const { read, write } = useTypedAmounts();
  return (
    <TextInputField
      name={name}
      label={translate(label)}
      hint={hint}
      writeValue={write}
      keyboardType={transform === integerTransformer ? 'number-pad' : 'decimal-pad'}
      testID={`@fees/${name}`}
      onChangeText={(text) =>
        setValue(name, read(transform, text, getValues(name)), {
          shouldValidate: true,
          shouldDirty: true,
        })
      }
      rightIcon={unit && <Text color="contentSecondary">{unit}</Text>}
    />
  );
}

/** Whether the network's fees have a highest price and a tip. */
export const useIsEip1559Fee = (symbol: NetworkSymbol | undefined): boolean =>
  useSelector((state) => isEip1559(selectConvertedNetworkFeeInfo(state, symbol)?.levels[0]));

export function CustomFeeInputs({ symbol }: { symbol: NetworkSymbol }) {
  const { translate } = useTranslate();
  const isEip1559Fee = useIsEip1559Fee(symbol);
  const { rate } = useFeeLevelFacts(symbol, 'normal');
  const networkType = getNetworkType(symbol);
  const isEvm = networkType === 'ethereum';
  const unit = getFeeUnits(networkType);
  const hint = rate && translate(`${texts}.hint`, { fee: rate });
  return (
    <VStack spacing="sp16">
      {isEip1559Fee ? (
        <>
          <FeeField
            name="customMaxFeePerGas"
            label={`${texts}.maxFeePerGas`}
            unit={unit}
            hint={hint}
          />
          <FeeField
            name="customMaxPriorityFeePerGas"
            label={`${texts}.maxPriorityFeePerGas`}
            unit={unit}
          />
        </>
      ) : (
        <FeeField
          name="customFeePerUnit"
          label={isEvm ? `${texts}.gasPrice` : `${texts}.feePerUnit`}
          unit={unit}
          hint={hint}
        />
      )}
      {isEvm && (
        <FeeField
          name="customFeeLimit"
          label={`${texts}.gasLimit`}
          transform={integerTransformer}
        />
      )}
    </VStack>
  );
}
