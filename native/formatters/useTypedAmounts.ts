import { getDecimalPoint } from '@korvel/utils';
import type { AmountTransformer } from '@velto-native/forms';
import { useMemo } from 'react';
import { useFormattersConfig } from './FormatterProvider';

/** For fields that keep amounts with a point, while their user writes decimals as all amounts here do. */
export function useTypedAmounts() {
  const { locale } = useFormattersConfig();
  return useMemo(() => {
    const point = getDecimalPoint(locale);
    const write = (kept: string) => kept.replace('.', point);
    return {
      write,
      /** What a change of the text makes of the kept amount. */
      read: (transform: AmountTransformer, text: string, kept: string) =>
        transform(text, write(kept)).replace(point, '.'),
    };
  }, [locale]);
}
