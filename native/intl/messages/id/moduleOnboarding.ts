import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Selamat datang di Velto',
    subtitle: 'Aplikasi untuk Zenta Anda.',
    keys: 'Kunci Anda tetap di perangkat. Aplikasi ini tidak pernah melihatnya.',
    confirmation: 'Tidak ada yang dikirim sebelum Anda mengonfirmasinya di perangkat.',
    networks: 'Semua koin dan token Anda di satu tempat.',
    start: 'Mulai',
    terms: 'Dengan melanjutkan, Anda menyetujui <terms>ketentuan penggunaan</terms>.',
  },
  analyticsConsent: {
    title: 'Bantu kami memperbaiki Velto?',
    subtitle: 'Dengan izin Anda, aplikasi memberi tahu kami apa yang dipakai dan apa yang gagal.',
    included: 'Layar mana yang dibuka, dan kesalahan',
    neverIncluded: 'Tidak pernah saldo, alamat, atau transaksi Anda',
    changeable: 'Anda dapat mengubahnya kapan saja di pengaturan',
    privacy: 'Baca <privacy>kebijakan privasi</privacy> kami.',
    allow: 'Bagikan data penggunaan',
    decline: 'Jangan bagikan',
  },
  biometrics: {
    title: 'Kunci aplikasi?',
    subtitle:
      'Sidik jari atau wajah Anda membukanya, sehingga orang lain yang memegang ponsel Anda tidak melihat saldo Anda.',
    turnOn: 'Aktifkan kunci',
    skip: 'Jangan sekarang',
  },
} satisfies Translated<typeof english>;
