import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current}/{max} 个字符' },
} satisfies Translated<typeof english>;
