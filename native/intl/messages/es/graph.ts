import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Periodo',
    day: '1 d',
    week: '1 s',
    month: '1 m',
    sixMonths: '6 m',
    year: '1 a',
    all: 'Todo',
  },
  line: 'El valor a lo largo del tiempo',
  loading: 'Leyendo tu historial',
  loadingTakesLong: 'Tarda más de lo normal. Deja tu Korvel conectado.',
  error: {
    title: 'No se ha podido leer tu historial. Tu saldo no se ve afectado.',
    button: 'Intentar de nuevo',
  },
} satisfies Translated<typeof english>;
