import { Input, InputWrapper } from '@velto-native/atoms';
import { useTypedAmounts } from '@velto-native/formatters';
import { decimalTransformer, truncateDecimals, useFormContext } from '@velto-native/forms';
import { type ReactNode, useCallback, useMemo } from 'react';

/** No provider sells so many coins at once: the amount's field has this error then. */
export const CRYPTO_MAX_FORM_TYPE = 'crypto-max';

/** The form knows which amount is being typed. */
export function useInputFieldControls(name: string) {
  const { setValue } = useFormContext();
  const onFocus = useCallback(() => setValue('focusedValue', name), [setValue, name]);
  const onBlur = useCallback(() => setValue('focusedValue', ''), [setValue]);
  return useMemo(() => ({ onFocus, onBlur }), [onFocus, onBlur]);
}

/** No provider counts in more places. */
export const MOST_COIN_DECIMALS = 8;

type AmountFieldProps = {
  name: string;
  label: string;
  /** The amount is in whole units, with a point. */
  value: string;
  decimals: number;
  onChange: (value: string) => void;
  /** A read-only field shows what comes of the other amount. */
  isReadOnly?: boolean;
  error?: string;
  /** The picker names what the amount is of. */
  picker: ReactNode;
  testID?: string;
};

export function AmountField({
  name,
  label,
  value,
  decimals,
  onChange,
  isReadOnly = false,
  error,
  picker,
  testID,
}: AmountFieldProps) {
  const { read, write } = useTypedAmounts();
  const controls = useInputFieldControls(name);
  return (
    <InputWrapper error={error}>
      <Input
        {...(isReadOnly ? {} : controls)}
        size="large"
        label={label}
        readOnly={isReadOnly}
        value={write(value)}
        hasError={error !== undefined}
        keyboardType="decimal-pad"
        placeholder="0"
        onChangeText={(text) =>
          onChange(truncateDecimals(read(decimalTransformer, text, value), decimals) ?? '')
        }
        rightIcon={picker}
        testID={testID}
      />
    </InputWrapper>
  );
}
