import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Copié',
  longPressCopies: 'Appuyez longuement pour copier',
} satisfies Translated<typeof english>;
