import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Kopiert',
  longPressCopies: 'Zum Kopieren lange drücken',
} satisfies Translated<typeof english>;
