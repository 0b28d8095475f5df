import { PIN_MAX_LENGTH } from '@velto-common/device';
import { NumPadButton } from '@velto-native/atoms';
import { useFormContext } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { type PinFormValues, usePinLength } from './pinForm';

/** A place on the device's display; which figure stands there only the device shows. */
export function PinMatrixButton({ value }: { value: string }) {
  const { setValue, getValues } = useFormContext<PinFormValues>();
  const { translate } = useTranslate();
  return (
    <NumPadButton
      value={Number(value)}
      disabled={usePinLength() === PIN_MAX_LENGTH}
      onPress={() => setValue('pin', getValues('pin') + value)}
      accessibilityLabel={translate('moduleConnectDevice.pinKeypad.key', { place: value })}
      testID={`@device-authorization/pin-key/${value}`}
    />
  );
}
