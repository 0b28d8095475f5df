import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'ポートフォリオ',
  unknownTotal: '価値は不明',
  withoutPrice: '{coins} を除きます。いまは価格がわかりません。',
  actions: {
    connectDevice: '接続',
    findAccounts: 'もう一度試す',
    unlock: 'ロックを解除',
    pair: '続ける',
    takeDevice: 'ここで使う',
  },
  discovery: {
    failedCoins: '読み込めない口座がありました：{coins}。その分は合計に入っていません。',
    unfinished: '口座の検索が最後まで終わりませんでした。足りない口座があるかもしれません。',
  },
  emptyPassphraseWallet: {
    title:
      'このパスフレーズウォレットは新しく、空です。お金があるはずなら、以前のパスフレーズと違っています。',
    button: '別のパスフレーズを試す',
  },
  emptyState: {
    noDevice: {
      title: 'Korvel を接続してください',
      subtitle: 'Velto が口座を見つけて、中身を表示します。',
    },
    deviceAway: {
      title: 'Korvel が接続されていません',
      subtitle: 'このウォレットの口座はまだわかりません。デバイスが見つけます。',
    },
    discoveryNotFinished: {
      title: '口座はまだ見つかっていません',
      subtitle: '検索が最後まで終わりませんでした。Korvel を接続したまま、もう一度お試しください。',
    },
    locked: {
      title: 'Korvel がロックされています',
      subtitle: 'ロックを解除すると、Velto が口座を見つけます。',
    },
    notPaired: {
      title: 'VeltoにKorvelの使用を許可してください',
      subtitle: 'デバイスで確認を求められます。表示されたコードをここに入力する場合もあります。',
    },
    usedElsewhere: {
      title: '別のアプリが Korvel を使っています',
      subtitle: '一度に応答できるアプリは一つだけです。',
    },
    withoutWallet: { title: 'この Korvel にはまだウォレットがありません' },
    needsFirmware: {
      title: 'いま Korvel を使えません',
      subtitle:
        'ファームウェアを待っています。更新を始めていない場合は、デバイスを抜いてもう一度接続してください。',
    },
    unreadable: {
      title: 'Korvel が応答しません',
      subtitle: '抜いてからもう一度接続してください。できれば別のケーブルをお使いください。',
    },
    busy: { title: 'お待ちください', subtitle: 'Korvel は別の処理をしています。' },
  },
} satisfies Translated<typeof english>;
