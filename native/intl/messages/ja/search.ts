import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: '検索を消す',
  noResults: '見つかりません',
  open: '検索',
  placeholder: '検索',
} satisfies Translated<typeof english>;
