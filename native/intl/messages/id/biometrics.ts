import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Buka Velto',
  overlay: {
    title: 'Velto terkunci',
    subtitle: 'Tunjukkan lagi jari atau wajah Anda. Kode ponsel juga dapat membukanya.',
    unlock: 'Buka kunci',
  },
  biometricsUnavailableAlert: {
    title: 'Ponsel belum mengenali Anda',
    description:
      'Daftarkan sidik jari atau wajah Anda di pengaturan ponsel. Setelah itu Anda dapat mengaktifkan kunci.',
  },
} satisfies Translated<typeof english>;
