import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Belum punya Korvel?',
    subtitle:
      'Dua pertanyaan singkat, lalu kami tunjukkan yang cocok untuk Anda. Keduanya boleh dilewati.',
    start: 'Lanjut',
  },
  none: 'Bukan salah satunya',
  reason: {
    title: 'Apa yang membawa Anda ke sini?',
    options: {
      considering: 'Saya berpikir untuk membeli dompet perangkat keras',
      ad: 'Saya melihat iklan',
      friend: 'Seorang teman memberi tahu saya',
    },
  },
  veltoAction: {
    title: 'Apa yang ingin Anda lakukan di Velto?',
    options: {
      explore: 'Melihat-lihat',
      transaction: 'Mengirim atau menerima koin',
      hardwareWallet: 'Mempelajari dompet perangkat keras',
    },
  },
  success: {
    title: 'Terima kasih',
    subtitle: 'Ini mungkin membantu Anda memutuskan.',
    links: {
      hardwareWallet: 'Apa itu dompet perangkat keras?',
      korvelSecurity: 'Cara Korvel melindungi koin Anda',
      ZN7: 'Kenali Zenta 7',
    },
    dashboard: 'Kembali ke awal',
  },
} satisfies Translated<typeof english>;
