import type { Translated } from '../../catalogue';
import type english from '../en/moduleClipboard';

export default {
  copiedToClipboard: '已复制',
  longPressCopies: '长按即可复制',
} satisfies Translated<typeof english>;
