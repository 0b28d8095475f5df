import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: '古い支払いは表示されないことがあります',
    description: 'Stellar のサーバーは 1 年分の履歴を保存します。残高に漏れはありません。',
    confirmButton: 'わかりました',
  },
  solanaLimitedHistoryBanner: {
    title: '古い支払いは表示されないことがあります',
    description: 'Solana のサーバーはすべての履歴を返しません。残高に漏れはありません。',
    confirmButton: 'わかりました',
  },
  stopped: 'このバージョンの Velto は開発元が停止しました',
  defiYieldPromoBanner: { title: 'ステーブルコインを運用しませんか', button: '方法を見る' },
  ethVaultPromoBanner: { title: 'イーサをもっと運用しませんか', button: '方法を見る' },
  tradingExperiencePromoBanner: { title: 'Velto の中でコインを交換できます', button: '交換する' },
  korvelZenta7PromoBanner: { title: '最新のデバイス、Zenta 7 のご紹介', button: '見てみる' },
} satisfies Translated<typeof english>;
