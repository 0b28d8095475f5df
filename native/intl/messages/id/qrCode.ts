import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Disalin',
  pickImageButton: 'Pilih gambar',
  pickImageError: 'Tidak ada kode QR yang terbaca. Coba gambar lain.',
  deniedWarning: {
    title: 'Kamera mati',
    description: 'Velto memakainya untuk membaca kode QR, dan tidak menyimpan gambar.',
    grantPermissionButton: 'Buka pengaturan',
    browserHint: 'Izinkan kamera untuk halaman ini di peramban Anda, lalu buka ini lagi.',
  },
  missingCamera: { title: 'Tidak ada kamera di sini', description: 'Pilih saja gambar kodenya.' },
  cautionWarning: {
    title: 'Siapa pun yang memiliki kunci ini melihat seluruh akun ini',
    subtitle:
      'Mereka dapat mengikuti saldo dan setiap pembayarannya. Mereka tidak dapat membelanjakannya. Tunjukkan hanya kepada orang yang Anda percaya.',
  },
  foreignKey:
    'Korvel Anda menampilkan kunci yang berbeda dari yang dikenal ponsel ini. Jangan gunakan keduanya, dan hubungi dukungan kami.',
} satisfies Translated<typeof english>;
