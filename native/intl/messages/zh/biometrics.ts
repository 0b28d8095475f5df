import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: '打开 Velto',
  overlay: {
    title: 'Velto 已锁定',
    subtitle: '请再次验证指纹或面容。也可以用手机的锁屏密码打开。',
    unlock: '解锁',
  },
  biometricsUnavailableAlert: {
    title: '手机还不认识您',
    description: '请先在手机设置中录入指纹或面容，然后就可以打开锁定。',
  },
} satisfies Translated<typeof english>;
