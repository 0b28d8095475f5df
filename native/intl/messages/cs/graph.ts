import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Období',
    day: '1 d',
    week: '1 t',
    month: '1 m',
    sixMonths: '6 m',
    year: '1 r',
    all: 'Vše',
  },
  line: 'Vývoj hodnoty v čase',
  loading: 'Načítá se vaše historie',
  loadingTakesLong: 'Trvá to déle než obvykle. Nechte svůj Korvel připojený.',
  error: {
    title: 'Vaši historii se nepodařilo načíst. Zůstatku se to netýká.',
    button: 'Zkusit znovu',
  },
} satisfies Translated<typeof english>;
