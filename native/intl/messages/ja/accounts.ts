import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current}/{max} 文字' },
  missing: 'デバイスを接続すると、ここに再び表示されます。',
} satisfies Translated<typeof english>;
