import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: '动态',
  tabs: { notifications: '付款', system: '系统', releaseNotes: '新闻' },
  notifications: {
    received: '已收到',
    unseen: '新',
    seen: '更早',
    empty: { title: '没有新内容', subtitle: 'Velto 打开期间到账的付款会列在这里。' },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## 所有账户，尽在一处\n\n- 对您打开的每一种币，Velto 都会找到您的 Korvel 上的账户。\n- 设备断开后，钱包仍可保留以供查看。\n\n## 只属于您\n\n- 用指纹或面容锁定应用。\n- 从您自己的服务器读取账户。\n- 可疑付款会被标记，以免您复制它们的地址。',
  },
} satisfies Translated<typeof english>;
