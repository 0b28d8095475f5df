import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Aktivitas',
  tabs: { notifications: 'Pembayaran', system: 'Sistem', releaseNotes: 'Kabar' },
  notifications: {
    received: 'Diterima',
    unseen: 'Baru',
    seen: 'Sebelumnya',
    empty: {
      title: 'Tidak ada yang baru',
      subtitle: 'Pembayaran yang masuk saat Velto terbuka muncul di sini.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Semua akun Anda di satu tempat\n\n- Velto menemukan akun Korvel Anda untuk semua koin yang Anda aktifkan.\n- Dompet dapat tetap terlihat saat perangkatnya tidak terhubung.\n\n## Hanya milik Anda\n\n- Kunci aplikasi dengan jari atau wajah Anda.\n- Baca akun Anda dari server Anda sendiri.\n- Pembayaran mencurigakan ditandai, agar Anda tidak menyalin alamatnya.',
  },
} satisfies Translated<typeof english>;
