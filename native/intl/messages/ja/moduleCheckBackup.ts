import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'バックアップを確かめる',
      title: '単語は正しいですか',
      description: '一語でも間違うと、バックアップは役に立ちません。いま確かめておきましょう。',
    },
    step2: {
      callout: 'デバイスの中だけで',
      title: 'カードをご用意ください',
      description:
        '単語を Korvel に入力してください。Korvel がウォレットと照合します。このスマートフォンに伝わることはありません。',
      startButton: 'デバイスで始める',
    },
  },
  checkBackupScreen: {
    title: 'Korvel で単語を入力してください',
    disconnected: '続けるには Korvel を接続してください',
    stopped: '確認は終わっていません',
  },
  checkBackupSuccessScreen: { title: 'バックアップは正しいです' },
  checkBackupRecapScreen: {
    callout: '覚えておいてください',
    title: 'カードを安全な場所に戻してください',
    description: '年に一度見て、まだ読めることを確かめてください。',
  },
  checkBackupFailScreen: {
    title: 'このウォレットの単語ではありません',
    subtitle:
      '読み間違えた単語、入れ替わった二つの単語、または別のカードがないか確かめてください。',
    helpButton: '間違いが見つかりません',
  },
  checkBackupSupportScreen: {
    title: 'お手伝いします',
    description:
      'デバイスが手元にあるかぎり、コインは安全です。単語は、当社にも、ほかの誰にも決して教えないでください。',
    button: '問い合わせる',
  },
} satisfies Translated<typeof english>;
