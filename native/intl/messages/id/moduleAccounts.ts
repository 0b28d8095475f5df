import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Hubungkan Korvel Anda untuk menambah akun',
    description: 'Dompet ini ditampilkan dari ingatan. Akun baru ditemukan oleh perangkatnya.',
  },
  accountDetail: {
    loading: 'Mencari akun …',
    failed: 'Akun ini tidak dapat dimuat.',
    settingsButton: 'Pengaturan akun ini',
    send: 'Kirim',
    receive: 'Terima',
    allTokens: 'Semua',
    price: 'Harga, dengan perubahan 7 hari',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Perbarui perangkat Anda dahulu',
        description:
          '{featureName}: dengan firmware saat ini, {name} tidak dapat menampilkan apa yang akan Anda tanda tangani.',
        primaryButtonTitle: 'Perbarui',
        secondaryButtonTitle: 'Jangan sekarang',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Label dalam file',
    description: 'Untuk dompet lain, atau dari dompet lain: label alamat dan pembayaran (BIP-329).',
    importButton: 'Impor',
    exportButton: 'Ekspor',
    import: {
      importFailedToast: 'File tidak dapat dibaca. Tidak ada yang diimpor.',
      invalidFileToast: 'Ini bukan file label yang sah. Tidak ada yang diimpor.',
      importSuccessfulToast: 'Label dari file sekarang ada di dompet Anda',
    },
    export: {
      success: 'Label sudah disimpan',
      nothing: 'Belum ada alamat atau pembayaran akun ini yang berlabel di ponsel ini.',
      fileSavingNotSupported: 'Ponsel ini tidak dapat menyimpan file dari sini.',
      exportFailed: 'File tidak dapat disimpan. Coba folder lain.',
    },
  },
  tronResources: {
    title: 'Biaya pembayaran',
    bandwidth: {
      label: 'Bandwidth',
      description: 'Membayar pembayaran biasa. Pulih dalam sehari.',
    },
    energy: {
      label: 'Energi',
      description: 'Membayar pembayaran token. Yang melakukan stake TRX mendapatkannya.',
    },
  },
} satisfies Translated<typeof english>;
