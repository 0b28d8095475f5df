import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Disalin',
  longPressCopies: 'Tekan lama untuk menyalin',
} satisfies Translated<typeof english>;
