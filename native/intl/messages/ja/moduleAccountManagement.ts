import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'コイン', defi: 'DeFi', hidden: '非表示', inactive: '無効' },
    hiddenByUser: '非表示にしたもの',
    unrecognized: '不明なトークンです。頼んでいないのに届くものは、ほとんどが詐欺です。',
    noDefiTokens: 'ほかのアプリで運用中のトークンはありません',
    noHiddenTokens: '非表示のトークンはありません',
  },
  accountsScreen: {
    title: '口座',
    empty: {
      title: 'まだ口座がありません',
      subtitle: 'Korvel を接続し、コインをオンにすると、ここに表示されます。',
    },
    add: {
      title: '口座を追加',
      device: { title: 'この Korvel の口座', subtitle: '別の口座、または別のコイン' },
      watch: { title: '閲覧専用の口座', subtitle: 'デバイスなしで中身を見られます' },
    },
    networkFilter: {
      title: 'どのコインですか',
      done: '口座を表示',
      showAllButton: 'すべての口座を表示',
    },
  },
  accountSettingsScreen: {
    title: '口座の設定',
    name: '名前',
    coin: 'コイン',
    accountType: '種類',
    path: 'パス',
    renameForm: { title: '口座の名前を変える', label: '名前', submit: 'この名前にする' },
    showXpub: {
      title: '公開鍵（XPUB）',
      subtitle: 'ほかの人が口座を見られます。送金はできません',
      onDevice: 'Korvel を見てください',
    },
    signAndVerify: {
      title: '署名と検証',
      subtitle: 'アドレスの持ち主だと証明する、または証明を確かめる',
    },
    removeCoin: {
      button: '{coin} をオフにする',
      title: '{coin} をオフにしますか',
      description:
        '口座は、付けた名前も含めて、すべてこのスマートフォンから消えます。コインはそのままで、もう一度オンにすると表示されます。',
      confirm: 'オフにする',
    },
    removeAccount: {
      button: 'この口座の閲覧をやめる',
      title: 'この口座の閲覧をやめますか',
      description: 'このスマートフォンから消えます。{coin} はそのままです。',
      confirm: '閲覧をやめる',
    },
    xpubBottomSheet: {
      title: '公開鍵（XPUB）',
      viewOnlyWarning: {
        title: 'Korvel が接続されていません',
        description:
          'この鍵がご自身のものか、Korvel で確認できません。間違った鍵のアドレスに送ったコインは失われます。',
        primaryButton: 'それでも表示する',
        secondaryButton: '戻る',
      },
      unverifiedWarning: {
        title: 'この鍵はデバイスで確認されていません',
        subtitle: '使う前に、Korvel に表示される鍵と見比べてください。',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: '不明なトークン', emptyTitle: '非表示のトークンはありません' },
  },
  tokenSettings: { contractAddress: 'コントラクトアドレス' },
  signAndVerify: {
    tabs: { sign: '署名', verify: '検証' },
    message: 'メッセージ',
    address: 'アドレス',
    olderAddresses: '古いアドレスも選べるようにする',
    notAnAddress: 'このコインのアドレスではありません。元の場所と見比べてください。',
    notASignature: '署名が欠けています。もう一度コピーしてください。',
    signature: '署名',
    publicKey: '公開鍵',
    format: '形式',
    formats: { plain: '標準', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Korvel で署名する',
    signed: '署名しました。この三つがあれば、ご本人のメッセージだと誰でも確かめられます。',
    verifyThis: 'この署名を確かめる',
    verify: '検証する',
    clear: '消去',
    verified: '署名は有効です。メッセージはこのアドレスの持ち主のものです。',
    notVerified: '署名が一致しません。メッセージ、アドレス、署名のどれかが変わっています。',
    deviceFailed: 'Korvel が応答しませんでした',
  },
} satisfies Translated<typeof english>;
