import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: '较早的付款可能缺失',
    description: 'Stellar 的服务器只保留一年的历史记录。您的余额是完整的。',
    confirmButton: '知道了',
  },
  solanaLimitedHistoryBanner: {
    title: '较早的付款可能缺失',
    description: 'Solana 的服务器不提供全部历史记录。您的余额是完整的。',
    confirmButton: '知道了',
  },
  stopped: '此版本的 Velto 已被开发者停用',
  defiYieldPromoBanner: { title: '让您的稳定币产生收益', button: '看看怎么做' },
  ethVaultPromoBanner: { title: '让您的以太币收益更多', button: '看看怎么做' },
  tradingExperiencePromoBanner: { title: '无需离开 Velto 即可兑换币', button: '兑换' },
  korvelZenta7PromoBanner: { title: '认识我们的最新设备 Zenta 7', button: '看一看' },
} satisfies Translated<typeof english>;
