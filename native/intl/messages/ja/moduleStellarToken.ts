import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'トークンを探す',
    listFailed: 'トークンの一覧を読み込めませんでした。',
    enterByHand: 'トークンを手で入力する',
  },
  issuer: '発行者',
  manual: {
    title: 'どのトークンですか',
    code: 'コード（例：USDC）',
    issuer: '発行者のアドレス',
    wrongCode: 'コードは 12 文字までの英数字です。',
    wrongIssuer: 'Stellar のアドレスではありません。元の場所と見比べてください。',
    ownAddress: 'これはご自身のアドレスです。発行者のアドレスを入力してください。',
    warning:
      'トークンの名前は誰でも自由に付けられます。発行者のアドレスは、発行者自身のサイトで確かめてください。',
  },
  activation: {
    title: '{tokenSymbol} を有効にする',
    description:
      'Stellar では、口座がトークンを承認するまで受け取れません。承認している間は、残高のうち {reserve} を使えません。',
    confirm: '{tokenSymbol} を有効にする',
    signing: 'Korvel でトークンを確認してください',
    sent: 'まもなく {tokenSymbol} を受け取れます',
    failed: '{tokenSymbol} は有効になりませんでした',
  },
  deactivation: {
    title: '{tokenSymbol} を無効にする',
    description:
      'この口座で {tokenSymbol} を受け取れなくなり、{reserve} をまた使えるようになります。トークンはいつでも有効に戻せます。',
    confirm: '{tokenSymbol} を無効にする',
    signing: 'Korvel で確認してください',
    sent: 'まもなく {tokenSymbol} が無効になります',
    failed: '{tokenSymbol} は無効になりませんでした',
    offer:
      '{tokenSymbol} をお持ちではありません。トークンを無効にすると、さらに {reserve} を使えます。',
  },
  uncertain: {
    title: '応答が届きませんでした',
    description:
      '{tokenSymbol} の変更は、まだ反映される可能性があります。数分後に口座を確かめてから、もう一度お試しください。',
  },
  obstacles: {
    notEmpty: '先に、お持ちの {tokenSymbol} を別の場所へ送ってください。',
    alreadyHeld: 'この口座はすでに {tokenSymbol} を受け取れます。',
    noFee: '残高から手数料を払えません。',
    notEnoughCoins: '残高に {reserve} と手数料の分が必要です。',
  },
} satisfies Translated<typeof english>;
