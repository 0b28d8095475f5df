import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: '口座を追加するには Korvel を接続してください',
    description:
      'このウォレットは保存された内容を表示しています。新しい口座はデバイスが見つけます。',
  },
} satisfies Translated<typeof english>;
