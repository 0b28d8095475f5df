import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Hapus pencarian',
  noResults: 'Tidak ditemukan',
  open: 'Cari',
  placeholder: 'Cari',
} satisfies Translated<typeof english>;
