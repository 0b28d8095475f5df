// The forms of all trades hold these fields besides their amounts.
import { useSelector } from '@velto-common/redux-utils';
import { selectIsTradingSubdivisionMissing } from '@velto-common/trading';
import { useWatch } from '@velto-native/forms';

/** The parts of a form read a choice by its code. */
type Option = { value?: string };

export const emptyFields = {
  country: {} as Option,
  countrySubdivision: {} as Option,
  /** The field with this name is being typed in. */
  focusedValue: '',
};

/** Providers are asked nothing while the part of the country is missing that they need. */
export function useResidence() {
  const [country, countrySubdivision]: (Option | undefined)[] = useWatch({
    name: ['country', 'countrySubdivision'],
  });
  const isMissing = useSelector((state) =>
    selectIsTradingSubdivisionMissing(state, country?.value, countrySubdivision?.value),
  );
  if (isMissing) return undefined;
  return {
    ...(country?.value && { country: country.value }),
    ...(countrySubdivision?.value && { countrySubdivision: countrySubdivision.value }),
  };
}
