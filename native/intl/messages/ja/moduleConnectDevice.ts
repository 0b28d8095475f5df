import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Korvel を接続してロックを解除してください',
    status: 'Korvel を待っています',
  },
  turnOnAndUnlockScreen: {
    title: 'Korvel の電源を入れてロックを解除してください',
    status: 'Korvel を待っています',
  },
  otherDeviceConnected: '「{device}」を接続してください。接続されているのは別のデバイスです。',
  pinScreen: { title: 'Korvel で PIN を入力してください' },
  pinKeypad: {
    title: {
      current: 'PIN を入力してください',
      'new': '新しい PIN を決めてください',
      confirm: '新しい PIN をもう一度入力してください',
    },
    subtitle: '数字の場所は Korvel に表示されます。ここで同じ場所を押してください。',
    key: '場所 {place}',
    delete: '最後の数字を消す',
    submit: '入力',
  },
  wrongPin: {
    title: 'PIN が違います',
    description:
      '続けて何度も間違えると、Korvel は中身を消去します。そのときはウォレットのバックアップですべて元に戻せます。',
  },
  crossroadsScreen: {
    title: 'Korvel をどのように接続しますか',
    bluetooth: { title: '無線で', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'ケーブルで', subtitle: 'すべての機種' },
  },
  helpModal: {
    title: '接続できませんか',
    removeButton: 'アプリからデバイスを削除',
    pairing: { settings: { goToSettingsButton: 'Bluetooth の設定を開く' } },
    cable: {
      unlock: '錠の印が表示されていたら、ロックを解除してください。',
      rightCable: '付属のケーブルをお使いください。ほかの多くは充電専用です。',
      otherApps: 'デバイスを使っているほかのアプリを閉じてください。',
    },
    bluetooth: {
      near: 'デバイスをスマートフォンの近くに置き、画面をつけておいてください。',
      switchedOn: '両方の Bluetooth をオンにしてください。',
      pairAgain:
        '一覧に出るのに接続できないときは、スマートフォンの Bluetooth の設定で外し、もう一度ペアリングしてください。',
    },
  },
} satisfies Translated<typeof english>;
