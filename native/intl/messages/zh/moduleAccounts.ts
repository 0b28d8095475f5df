import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: '连接您的 Korvel 以添加账户',
    description: '这个钱包显示的是保存的内容。新账户要由它的设备来查找。',
  },
} satisfies Translated<typeof english>;
