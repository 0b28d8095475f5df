import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Copiado',
  longPressCopies: 'Mantén pulsado para copiar',
} satisfies Translated<typeof english>;
