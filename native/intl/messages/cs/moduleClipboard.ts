import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Zkopírováno',
  longPressCopies: 'Dlouhým stiskem zkopírujete',
} satisfies Translated<typeof english>;
