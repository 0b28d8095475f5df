import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: '別のアプリが Korvel を使っています',
    description: '一度に応答できるアプリは一つだけです。',
    appendix: {
      bullet1: '別のアプリやブラウザのタブでの操作を終えてください。',
      bullet2: 'そのあと、ここで Korvel を使ってください。別のアプリの接続は切れます。',
    },
    button: 'ここで使う',
  },
  unsupportedFirmwareModal: {
    title: 'Korvel のファームウェアが古すぎます',
    description: 'コインは安全です。Velto で扱うには新しいファームウェアが必要です。',
  },
  incompatibleFirmwareModalAppendix: {
    title: '更新のしかた',
    lines: {
      '1': 'パソコンで Velto のウェブ版を開きます。',
      '2': 'そこで Korvel を接続し、更新を入れます。',
      '3': 'もう一度ここで接続します。',
    },
  },
  noSeedWithFWModal: {
    title: 'Korvel を設定できます',
    description:
      'まだウォレットがありません。Velto のウェブ版でウォレットを作るか復元してから、ここでもう一度接続してください。',
    primaryButton: 'ブラウザで設定する',
  },
  noSeedModal: {
    title: 'まず Korvel を設定してください',
    description: 'まだファームウェアもウォレットもありません。',
    appendix: {
      title: 'Velto のウェブ版で',
      lines: {
        '1': 'ファームウェアを入れます。',
        '2': 'ウォレットを作るか、バックアップから復元します。',
        '3': 'そのあとは、ここでも Korvel を使えます。',
      },
    },
    primaryButton: 'ブラウザで設定する',
  },
  genericErrorModal: {
    title: 'Korvel が応答しません',
    description:
      'コインは安全です。デバイスを抜いてからもう一度接続してください。できれば別のケーブルをお使いください。',
    buttons: { reconnect: 'もう一度接続する', help: 'サポートを見る' },
  },
  alerts: {
    lowBattery: {
      title: '先に Korvel を充電してください',
      description:
        '電池の残りが {percentage}% を下回っています。更新は途中で切れてはいけません。充電してから、もう一度お試しください。',
    },
    authenticityCheck: {
      title: '確認は終わっていません',
      description: 'まだ何もわかっていません。使う前に Korvel を確認してください。',
    },
  },
  dangerBanner: {
    title: 'この Korvel はセキュリティチェックに合格しませんでした。使わないでください。',
    button: 'サポートに問い合わせる',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'Korvel のファームウェアを確認できませんでした。Velto が自動でもう一度試します。',
  },
} satisfies Translated<typeof english>;
