import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default { rediscoveryNeeded: '连接您的设备，查看这个钱包的所有账户。' } satisfies Translated<
  typeof english
>;
