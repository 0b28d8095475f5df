import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: { home: '首页', accounts: '账户', trading: '交易', settings: '设置', earn: '收益' },
  offline: '您处于离线状态。金额可能不是最新的。',
  startFailure: {
    title: 'Velto 无法打开您保存的数据',
    coinsAreSafe: '您的币是安全的：密钥在您的设备里，不在这个应用里。',
    noKey: '手机没有交出锁住数据的密钥。请解锁手机，然后重试。',
    wrongKey:
      '数据是用另一把密钥锁住的，例如换新手机之后。如果重试没有用，请重新安装应用并连接您的设备：您的账户会回来。',
    unavailable: '存储没有响应。请确认有足够的空间，然后重试。',
    retry: '重试',
  },
  crash: { title: '出了点问题', description: 'Velto 在这里停住了。未经您确认的内容都没有发送。' },
} satisfies Translated<typeof english>;
