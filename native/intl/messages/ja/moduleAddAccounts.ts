import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: '口座を追加',
  adding: 'Korvel に口座を問い合わせています…',
  searching: '口座を探しています…',
  found: { title: 'どの口座ですか' },
  typeDecision: {
    title: '{coin} の口座をもう一つ',
    description: '通常の種類の口座は手数料が安く、どこでも使えます。',
    addNormal: '追加する',
    chooseType: '別の種類を選ぶ',
  },
  selectType: { title: '{coin} の口座の種類', add: 'この口座を追加する' },
  types: {
    bitcoin: {
      normal: '手数料が安く、どのウォレットからも受け取れます。ほとんどの方に最適です。',
      taproot: '最も新しい種類です。まだ送れないウォレットもあります。',
      segwit: '手数料は高めです。新しい種類に対応しないウォレットのためのものです。',
      legacy: '最も古い種類で、手数料も最も高くなります。昔のコインのためのものです。',
    },
  },
  alerts: {
    generalError: {
      title: '口座は追加されませんでした',
      description:
        'Korvel が接続されてロックが解除され、スマートフォンがオンラインであることを確かめて、もう一度お試しください。何も変わっていません。',
    },
    passphrase: {
      title: 'このウォレットのパスフレーズは別のものです',
      description: 'このウォレットのパスフレーズで開き直してから、口座を追加してください。',
    },
    tooManyAccounts: {
      title: 'これ以上は追加できません',
      description: 'このウォレットには、この種類の口座が十個あります。そのどれかをお使いください。',
    },
    anotherEmptyAccount: {
      title: 'まだ使っていない口座があります',
      description:
        '先にそちらをお使いください。その後ろに作った口座は、ほかのウォレットでは見つかりません。',
    },
  },
} satisfies Translated<typeof english>;
