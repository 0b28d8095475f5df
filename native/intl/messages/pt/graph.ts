import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Período',
    day: '1d',
    week: '1sem',
    month: '1m',
    sixMonths: '6m',
    year: '1a',
    all: 'Tudo',
  },
  line: 'O valor ao longo do tempo',
  loading: 'Lendo seu histórico',
  loadingTakesLong: 'Está demorando mais que o normal. Deixe seu Korvel conectado.',
  error: {
    title: 'Não foi possível ler seu histórico. Seu saldo não é afetado.',
    button: 'Tentar de novo',
  },
} satisfies Translated<typeof english>;
