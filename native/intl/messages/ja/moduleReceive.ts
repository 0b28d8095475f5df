import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: '{coin} を受け取る',
  discovery: '口座を探しています…',
  qrCode: 'アドレスの QR コード',
  verify: 'Korvel で確かめる',
  confirmed: 'Korvel で確認済み',
  share: '共有',
  copyFailed: 'アドレスをコピーできませんでした。',
  watchOnlyWarning:
    '閲覧専用の口座です。ご自身のアドレスかどうかをデバイスで確認できません。使う前に見比べてください。',
  destinationTag:
    'このアドレスで {coinSymbol} を受け取るのに、宛先タグやメモは要りません。<link>求められることがある理由</link>',
  crossroads: {
    title: '何を受け取りますか',
    own: 'お持ちのコイン',
    others: 'ほかのコイン',
    onNetwork: '{networkName} 上',
  },
  accounts: { title: 'どの口座で受け取りますか' },
  copiedSheet: {
    title: 'アドレスをコピーしました',
    description:
      '悪意のあるアプリが、コピーした内容をすり替えることがあります。貼り付けてから、Korvel のアドレスと見比べてください。',
  },
  sharedSheet: {
    title: 'アドレスを共有しました',
    description:
      '途中で書き換えられたかもしれません。届いた内容を相手に聞き、Korvel のアドレスと見比べてください。',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress: 'Cardano のアドレスは長いので、Korvel では数ページに分けて表示されます。',
      sharedAssetsAndTokens:
        'イーサも Ethereum 上のトークンも、すべてこの一つのアドレスで受け取れます。',
      token:
        'このトークンは {networkName} でのみ受け取ってください。別のネットワークで送られると失われます。',
    },
  },
  addressVerificationScreen: {
    pastedTitle: '貼り付けた内容を Korvel のアドレスと見比べてください',
    sharedTitle: '相手に届いた内容を Korvel のアドレスと見比べてください',
    verifiedTitle: 'Korvel に表示されたアドレスと同じですか',
  },
  verificationAlerts: {
    refused: {
      title: 'アドレスは確認されませんでした',
      description:
        'Korvel とスマートフォンで違うアドレスが表示された場合は、どちらも使わずにサポートへご連絡ください。',
    },
    otherPassphrase: {
      title: 'この口座のパスフレーズは別のものです',
      description: 'この口座のあるウォレットを開いてから、もう一度アドレスを確かめてください。',
    },
    failed: {
      title: 'アドレスは確かめられていません',
      description: 'Korvel が応答しませんでした。接続してロックを解除し、もう一度お試しください。',
    },
  },
  foreignAddress: {
    title: 'このアドレスを使わないでください',
    description:
      'アプリが受け取ったアドレスは、お使いのウォレットのものではありません。そこに送ったコインは失われるおそれがあります。アプリを更新し、また起きるようならサポートへご連絡ください。',
  },
  addressList: {
    title: 'アドレス',
    openButtonAccessibilityLabel: 'この口座のすべてのアドレス',
    fresh: '新しい',
    add: '新しいアドレス',
    noMore:
      '先にこのどれかをお使いください。これより先のアドレスでは、ほかのウォレットがコインを見つけられません。',
  },
  addressDetail: {
    title: 'アドレス',
    received: '受取済み',
    unused: '未使用',
    reuseWarning:
      'このアドレスはまだ使えます。ただし、知っている人にはここへの入金がすべて見えます。新しいアドレスなら分けておけます。<link>詳しく見る</link>',
  },
  deviceCompromisedScreen: {
    title: '受け取りは停止中です。このデバイスは安全でないおそれがあります',
  },
} satisfies Translated<typeof english>;
