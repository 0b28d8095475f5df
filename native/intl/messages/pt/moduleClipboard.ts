import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'Copiado',
  longPressCopies: 'Mantenha pressionado para copiar',
} satisfies Translated<typeof english>;
