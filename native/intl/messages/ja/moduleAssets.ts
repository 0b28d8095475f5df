import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: '価格',
      unknown: 'いまは価格がわかりません',
      weekChange: '7 日間で {change}',
      noHistory: '過去の価格は、いま表示できません。',
      line: '価格の推移',
    },
    earnSection: {
      title: '運用',
      link: '方法を見る',
      available: '利用可能',
      unstaked: '未ステーキング',
      staked: 'ステーキング中',
    },
    balanceSection: { title: '保有量', accounts: '{count, plural, other {口座 # 件}}' },
    accountsSheet: { title: 'お持ちの口座' },
    hidden: {
      hiddenByUser: 'このトークンは非表示です。合計には含まれません。',
      unrecognized:
        '誰も知らないトークンです。頼んでいないのに届くものは、ほとんどが詐欺です。名前にあるリンクは開かないでください。',
      show: '一覧に表示する',
    },
    settings: {
      title: 'このコインについて',
      network: 'ネットワーク',
      policyId: 'ポリシー ID',
      viewInExplorer: 'エクスプローラーで見る',
      chooseAccount: '口座を選ぶ',
    },
  },
  hiddenTokensScreen: { title: '非表示のトークン', hiddenByUserSection: '非表示にしたもの' },
} satisfies Translated<typeof english>;
