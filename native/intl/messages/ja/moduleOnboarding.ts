import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Velto へようこそ',
    subtitle: 'Zenta のためのアプリです。',
    keys: '鍵はデバイスの中にとどまります。このアプリが見ることはありません。',
    confirmation: 'デバイスで確認するまで、何も送られません。',
    networks: 'すべてのコインとトークンを一つの場所に。',
    start: '始める',
    terms: '続けると<terms>利用規約</terms>に同意したことになります。',
  },
  analyticsConsent: {
    title: 'Velto の改善にご協力いただけますか',
    subtitle: '許可をいただくと、何が使われ、何がうまくいかないかをアプリが知らせます。',
    included: '開いた画面とエラー',
    neverIncluded: '残高、アドレス、取引は決して含みません',
    changeable: '設定でいつでも変更できます',
    privacy: '<privacy>プライバシーポリシー</privacy>をお読みください。',
    allow: '利用データを共有する',
    decline: '共有しない',
  },
  biometrics: {
    title: 'アプリをロックしますか',
    subtitle: '指紋か顔で開くので、ほかの人がスマートフォンを手にしても残高は見えません。',
    turnOn: 'ロックをオンにする',
    skip: 'あとで',
  },
} satisfies Translated<typeof english>;
