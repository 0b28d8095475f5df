import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current}/{max} 个字符' },
  missing: '连接设备后，您会在这里再次看到它。',
} satisfies Translated<typeof english>;
