import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'Où habitez-vous ?',
    subtitle:
      'Les prestataires qui peuvent vous vendre ou vous acheter dépendent de votre pays. Rien d’autre dans l’application n’en dépend.',
    country: 'Pays',
    searchCountry: 'Chercher un pays',
    noCountryFound: 'Aucun pays de ce nom',
    selectCountrySubdivisionLabel: 'État ou province',
    selectCountrySubdivisionButton: 'Préciser l’endroit',
    confirm: 'Confirmer',
    skip: 'Passer pour l’instant',
  },
} satisfies Translated<typeof english>;
