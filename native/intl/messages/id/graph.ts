import type { Translated } from '../../catalogue';
import type english from '../en/graph';

export default {
  timeSwitch: {
    label: 'Rentang waktu',
    day: '1hr',
    week: '1mg',
    month: '1bl',
    sixMonths: '6bl',
    year: '1th',
    all: 'Maks',
  },
  line: 'Nilai dari waktu ke waktu',
  loading: 'Membaca riwayat Anda',
  loadingTakesLong: 'Ini lebih lama dari biasanya. Biarkan Korvel Anda terhubung.',
  error: {
    title: 'Riwayat Anda tidak dapat dibaca. Saldo Anda tidak terpengaruh.',
    button: 'Coba lagi',
  },
} satisfies Translated<typeof english>;
