import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'Wo wohnen Sie?',
    subtitle:
      'Welche Anbieter Ihnen verkaufen oder von Ihnen kaufen dürfen, hängt von Ihrem Land ab. Sonst nichts in der App.',
    country: 'Land',
    searchCountry: 'Nach einem Land suchen',
    noCountryFound: 'Kein Land mit diesem Namen',
    selectCountrySubdivisionLabel: 'Bundesland oder Provinz',
    selectCountrySubdivisionButton: 'Genauer angeben',
    confirm: 'Bestätigen',
    skip: 'Vorerst überspringen',
  },
} satisfies Translated<typeof english>;
