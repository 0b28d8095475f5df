import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'Kde žijete?',
    subtitle:
      'Na vaší zemi závisí, kteří poskytovatelé vám smějí prodávat nebo od vás kupovat. Nic jiného v aplikaci.',
    country: 'Země',
    searchCountry: 'Hledat zemi',
    noCountryFound: 'Žádná země s tímto názvem',
    selectCountrySubdivisionLabel: 'Stát nebo provincie',
    selectCountrySubdivisionButton: 'Upřesnit místo',
    confirm: 'Potvrdit',
    skip: 'Zatím přeskočit',
  },
} satisfies Translated<typeof english>;
