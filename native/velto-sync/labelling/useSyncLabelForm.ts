import type { FormHandle } from '@velto-native/forms';
import { useEffect } from 'react';
import type { FieldValues } from 'react-hook-form';

type Options<Values extends FieldValues> = {
  form: FormHandle<Values>;
  label: string | null;
  /** Has to stay the same while it does the same. */
  getResetValues: (label: string | null) => Values;
};

/** A label that another phone has changed shows in the form, unless somebody is typing there. */
export function useSyncLabelForm<Values extends FieldValues>({
  form: {
    formState: { isDirty },
    reset,
  },
  label,
  getResetValues,
}: Options<Values>): void {
  useEffect(() => {
    if (!isDirty) reset(getResetValues(label));
  }, [isDirty, reset, label, getResetValues]);
}
