import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: '清除搜索',
  noResults: '没有找到',
  open: '搜索',
  placeholder: '搜索',
} satisfies Translated<typeof english>;
