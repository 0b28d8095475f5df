import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Zeitraum',
    day: '1 T',
    week: '1 W',
    month: '1 M',
    sixMonths: '6 M',
    year: '1 J',
    all: 'Max',
  },
  line: 'Der Wert im Lauf der Zeit',
  loading: 'Ihr Verlauf wird gelesen',
  loadingTakesLong: 'Das dauert länger als sonst. Lassen Sie Ihren Korvel verbunden.',
  error: {
    title: 'Ihr Verlauf konnte nicht gelesen werden. Ihr Guthaben ist davon nicht betroffen.',
    button: 'Noch einmal versuchen',
  },
} satisfies Translated<typeof english>;
