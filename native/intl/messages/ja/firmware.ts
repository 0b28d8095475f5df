import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Korvel を更新する', install: 'ファームウェアを入れる' },
    subtitle: '数分かかります。その間、ほかの操作はできません。',
    list: {
      item1: {
        update: '更新には 2 分ほどかかります。',
        install: 'インストールには 2 分ほどかかります。',
      },
      item2: 'Korvel を<b>抜かないで</b>、この画面を開いたままにしてください。',
      item3: {
        update: 'ウォレットは<b>デバイスに残り</b>、コインもそのままです。',
        install: 'デバイスは<b>メーカーが署名したファームウェアだけ</b>を受け付けます。',
      },
    },
    updateButton: '今すぐ更新する',
    installButton: '今すぐ入れる',
    cancelButton: 'あとで',
  },
  firmwareUpdateScreen: { updateFirmware: 'ファームウェアを更新する', skipButton: 'あとで' },
  seedBottomSheet: {
    title: 'ウォレットのバックアップはありますか',
    description:
      '更新してもウォレットはそのままです。それでも問題が起きたときは、バックアップだけが元に戻す手段です。',
    continueButton: 'あります',
    checkBackupButton: '先にバックアップを確かめる',
  },
  changelog: {
    button: '新しい点',
    title: '新しい点',
    unknown: 'このバージョンの情報はありません。',
  },
  installation: {
    keepConnected:
      'Korvel を接続し、この画面を開いたままにしてください。途中で切れたら、もう一度入れてください。何も失われません。',
    loading: { title: 'ファームウェアを取得しています', subtitle: '少しお待ちください。' },
    confirming: { title: 'Korvel で続けてください', subtitle: '画面に確認が表示されます。' },
    disconnecting: {
      title: 'Korvel を抜いてください',
      subtitle: 'もう一度接続すると、インストールが始まります。',
    },
    reconnecting: {
      title: '両方のボタンを押したまま接続してください',
      subtitle: 'bootloader モードと表示されたら、指を離してください。',
    },
    installing: { title: 'ファームウェア {version} を入れています', subtitle: '{progress}%' },
    installingOnTheWay: {
      title: 'Korvel を準備しています',
      subtitle: '{progress}%。このあと、もう一度インストールがあります。',
    },
    restarting: { title: 'Korvel が再起動しています', subtitle: '少しお待ちください。' },
    finished: { title: '新しいファームウェアが入りました', subtitle: 'Korvel は最新の状態です。' },
    cancelled: { title: '何も入れていません', subtitle: 'Korvel は元のままです。' },
    failed: {
      disconnected: {
        title: 'Korvel の接続が切れました',
        subtitle: '接続し直して、もう一度お試しください。何も失われていません。',
      },
      other: {
        title: 'ファームウェアは入りませんでした',
        subtitle: 'コインは安全です。できれば別のケーブルで、もう一度お試しください。',
      },
    },
  },
  stuck: {
    button: '止まってしまいましたか',
    title: 'インストールが止まりましたか',
    question: 'Korvel を見てください。画面のバーが動いていれば、時間がかかっても問題ありません。',
    next: '動いていません',
    tips: {
      wait: 'あと 2 分お待ちください。何も表示されない段階もあります。',
      reconnect:
        'それから Korvel を抜いて接続し直してください。あれば別のケーブルをお使いください。',
      again: 'インストールをもう一度始めてください。何も失われていません。',
    },
  },
  changeLanguage: {
    success: 'Korvel の言語が{languageName}になりました',
    failure: {
      title: '言語は変わっていません',
      description:
        'Korvel を接続したまま、もう一度お試しください。それでも変わらない場合は、ファームウェアを更新してください。',
    },
  },
} satisfies Translated<typeof english>;
