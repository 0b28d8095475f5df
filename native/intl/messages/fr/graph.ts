import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Période',
    day: '1 j',
    week: '1 s',
    month: '1 m',
    sixMonths: '6 m',
    year: '1 a',
    all: 'Tout',
  },
  line: 'La valeur au fil du temps',
  loading: 'Lecture de votre historique',
  loadingTakesLong: 'C’est plus long que d’habitude. Laissez votre Korvel connecté.',
  error: {
    title: 'Votre historique n’a pas pu être lu. Votre solde n’est pas concerné.',
    button: 'Réessayer',
  },
} satisfies Translated<typeof english>;
