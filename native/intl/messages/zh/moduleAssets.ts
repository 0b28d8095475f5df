import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: '价格',
      unknown: '目前没有价格',
      weekChange: '7 天 {change}',
      noHistory: '目前无法获取历史价格。',
      line: '价格走势',
    },
    earnSection: {
      title: '收益',
      link: '看看怎么做',
      available: '可用',
      unstaked: '未质押',
      staked: '质押中',
    },
    balanceSection: { title: '您拥有', accounts: '{count, plural, other {# 个账户}}' },
    accountsSheet: { title: '您的账户' },
    hidden: {
      hiddenByUser: '您已隐藏此代币。它不计入任何总额。',
      unrecognized: '没有人认识此代币。不请自来的代币大多是骗局：不要打开其名称中的任何链接。',
      show: '在我的列表中显示',
    },
    settings: {
      title: '关于此币的更多信息',
      network: '网络',
      policyId: '策略 ID',
      viewInExplorer: '在区块浏览器中查看',
      chooseAccount: '选择账户',
    },
  },
  hiddenTokensScreen: { title: '隐藏的代币', hiddenByUserSection: '由您隐藏' },
} satisfies Translated<typeof english>;
