import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: 'コピーしました',
  longPressCopies: '長押しでコピーします',
} satisfies Translated<typeof english>;
