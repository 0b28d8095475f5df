import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: { home: 'ホーム', accounts: '口座', trading: '取引', settings: '設定', earn: '運用' },
  offline: 'オフラインです。金額が最新でないことがあります。',
  startFailure: {
    title: 'Velto は保存したデータを開けません',
    coinsAreSafe: 'コインは安全です。鍵はこのアプリではなく、お使いのデバイスにあります。',
    noKey:
      'データの鍵をスマートフォンから受け取れません。ロックを解除して、もう一度お試しください。',
    wrongKey:
      'データは別の鍵で保護されています。機種変更の後などに起こります。もう一度試しても開けない場合は、アプリを入れ直してデバイスを接続してください。口座は元に戻ります。',
    unavailable: 'ストレージが応答しません。空き容量を確かめて、もう一度お試しください。',
    retry: 'もう一度試す',
  },
  crash: {
    title: '問題が起きました',
    description: 'Velto はここで止まりました。確認していないものは何も送られていません。',
  },
} satisfies Translated<typeof english>;
