import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Korvel はまだお持ちでないですか',
    subtitle: '短い質問が二つあります。お答えに合うものをご案内します。どちらも飛ばせます。',
    start: '進む',
  },
  none: 'どれでもない',
  reason: {
    title: 'どうしてここへ来ましたか',
    options: {
      considering: 'ハードウェアウォレットの購入を考えている',
      ad: '広告を見た',
      friend: '友人に聞いた',
    },
  },
  veltoAction: {
    title: 'Velto で何をしたいですか',
    options: {
      explore: '見て回る',
      transaction: 'コインを送る、受け取る',
      hardwareWallet: 'ハードウェアウォレットについて知る',
    },
  },
  success: {
    title: 'ありがとうございます',
    subtitle: '選ぶときの参考になります。',
    links: {
      hardwareWallet: 'ハードウェアウォレットとは',
      korvelSecurity: 'Korvel がコインを守る仕組み',
      ZN7: 'Zenta 7 のご紹介',
    },
    dashboard: '最初に戻る',
  },
} satisfies Translated<typeof english>;
