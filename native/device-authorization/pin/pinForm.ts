import { PIN_MAX_LENGTH } from '@velto-common/device';
import { useWatch, yup } from '@velto-native/forms';

export const pinFormSchema = yup.object({
  pin: yup.string().required('Empty pin.').max(PIN_MAX_LENGTH),
});

export type PinFormValues = yup.InferType<typeof pinFormSchema>;

/** Draws nothing again while the length stays the same. */
export const usePinLength = (): number =>
  useWatch({ name: 'pin', compute: (pin: string) => pin.length });
