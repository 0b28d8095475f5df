import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Vymazat hledání',
  noResults: 'Nic se nenašlo',
  open: 'Hledat',
  placeholder: 'Hledat',
} satisfies Translated<typeof english>;
