import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: '连接您的设备，查看这个钱包的所有账户。',
  dashboard: {
    discoveryProgress: {
      loading: '正在查找您的账户。请让您的 Korvel 保持连接。',
      stillWorking: '仍在查找更多账户',
    },
  },
} satisfies Translated<typeof english>;
