import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: '口座を追加するには Korvel を接続してください',
    description:
      'このウォレットは保存された内容を表示しています。新しい口座はデバイスが見つけます。',
  },
  accountDetail: {
    loading: '口座を探しています…',
    failed: 'この口座を読み込めませんでした。',
    settingsButton: 'この口座の設定',
    send: '送る',
    receive: '受け取る',
    allTokens: 'すべて',
    price: '価格と 7 日間の変動',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: '先にデバイスを更新してください',
        description:
          '{featureName}：いまのファームウェアでは、{name} が署名の内容を表示できません。',
        primaryButtonTitle: '更新する',
        secondaryButtonTitle: 'あとで',
      },
    },
  },
  accountSettingsBip329: {
    title: 'ラベルのファイル',
    description: 'アドレスと支払いのラベルを、ほかのウォレットとやり取りします（BIP-329）。',
    importButton: '読み込む',
    exportButton: '書き出す',
    import: {
      importFailedToast: 'ファイルを読めませんでした。何も読み込んでいません。',
      invalidFileToast: 'ラベルのファイルではありません。何も読み込んでいません。',
      importSuccessfulToast: 'ファイルのラベルをウォレットに入れました',
    },
    export: {
      success: 'ラベルを保存しました',
      nothing:
        'このアカウントのアドレスや支払いには、このスマートフォン上でまだラベルがありません。',
      fileSavingNotSupported: 'このスマートフォンでは、ここからファイルを保存できません。',
      exportFailed: 'ファイルを保存できませんでした。別のフォルダをお試しください。',
    },
  },
  tronResources: {
    title: '支払いにかかるもの',
    bandwidth: { label: '帯域幅', description: '通常の支払いに使われます。1 日で元に戻ります。' },
    energy: {
      label: 'エネルギー',
      description: 'トークンの支払いに使われます。TRX をステーキングすると得られます。',
    },
  },
} satisfies Translated<typeof english>;
