import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'コピーしました',
  quoted: '「{text}」',
  introduced: '{before}「{text}」',
  korvelVelto: 'Velto',
  buttons: {
    back: '戻る',
    cancel: 'キャンセル',
    close: '閉じる',
    confirm: '確認',
    continue: '続ける',
    copy: 'コピー',
    done: '完了',
    eject: '取り出す',
    goBack: '戻る',
    gotIt: 'わかりました',
    learnMore: '詳しく見る',
    retry: 'もう一度試す',
    tryAgain: 'もう一度試す',
    understand: '理解しました',
  },
  discreetMode: {
    hidden: '金額は非表示です',
    hide: 'すべての金額を隠します',
    show: 'すべての金額を表示します',
  },
  tokens: 'トークン',
  unknownError: '問題が起きました',
} satisfies Translated<typeof english>;
