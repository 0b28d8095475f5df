import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: '还没有 Korvel？',
    subtitle: '两个简短的问题，我们就能为您推荐合适的内容。两个都可以跳过。',
    start: '继续',
  },
  none: '都不是',
  reason: {
    title: '您为什么来这里？',
    options: { considering: '我在考虑买硬件钱包', ad: '我看到了广告', friend: '朋友告诉我的' },
  },
  veltoAction: {
    title: '您想用 Velto 做什么？',
    options: { explore: '随便看看', transaction: '发送或接收币', hardwareWallet: '了解硬件钱包' },
  },
  success: {
    title: '谢谢',
    subtitle: '这些内容或许能帮您做决定。',
    links: {
      hardwareWallet: '什么是硬件钱包？',
      korvelSecurity: 'Korvel 如何保护您的币',
      ZN7: '认识 Zenta 7',
    },
    dashboard: '返回开始',
  },
} satisfies Translated<typeof english>;
