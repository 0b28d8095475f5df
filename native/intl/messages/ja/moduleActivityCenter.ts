import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'アクティビティ',
  tabs: { notifications: '支払い', system: 'システム', releaseNotes: 'お知らせ' },
  notifications: {
    received: '受け取りました',
    unseen: '新着',
    seen: '以前',
    empty: {
      title: '新着はありません',
      subtitle: 'Velto を開いている間に届いた支払いが、ここに並びます。',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## 口座を一つの場所に\n\n- オンにしたすべてのコインについて、Velto が Korvel の口座を見つけます。\n- デバイスを外しても、ウォレットを表示したままにできます。\n\n## あなただけのもの\n\n- 指紋か顔でアプリをロックできます。\n- ご自身のサーバーから口座を読み込めます。\n- 疑わしい支払いには印が付くので、そのアドレスをコピーせずに済みます。',
  },
} satisfies Translated<typeof english>;
