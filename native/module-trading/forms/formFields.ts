// What the forms of all trades hold besides their amounts.
import { useSelector } from '@velto-common/redux-utils';
import { selectIsTradingSubdivisionMissing } from '@velto-common/trading';
import { useWatch } from '@velto-native/forms';

/** A choice with its code, as the parts of a form read it. */
type Option = { value?: string };

export const emptyFields = {
  country: {} as Option,
  countrySubdivision: {} as Option,
  /** Of the amount that is being typed. */
  focusedValue: '',
};

/** For the providers; nothing while the part of the country is missing that they need. */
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
