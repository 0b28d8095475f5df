import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: '安全な接続を作ります',
    subtitle:
      'Korvel にコードが表示されます。ここで一度入力すると、ほかの人は Korvel と通信できなくなります。',
    help: {
      title: 'なぜペアリングするのですか',
      description:
        '無線のデバイスには離れた所からも届きます。コードはデバイスが手元にある証しで、その後の通信はすべて暗号化されます。',
    },
  },
  codeEntry: {
    title: 'Korvel のコードを入力してください',
    subtitle: 'いまデバイスの画面に表示されています。',
    label: '6 桁の数字',
    refused: 'Korvel に表示されたコードと違います。次は新しいコードが表示されます。',
  },
  pairingSuccess: { title: 'Korvel とこのスマートフォンがつながりました' },
  autoconnect: {
    title: '次から確認なしで接続しますか',
    description:
      'Korvel は今後このスマートフォンを信頼し、毎回の確認なしで接続できます。支払いには引き続きデバイスでの確認が必要です。',
    turnOnButton: 'オンにする',
    noThanksButton: 'いいえ',
  },
} satisfies Translated<typeof english>;
