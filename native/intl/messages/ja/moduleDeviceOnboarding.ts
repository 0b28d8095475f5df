import type { Translated } from '../../catalogue';
import type english from '../en/moduleDeviceOnboarding';

export default {
  exitAlert: {
    title: '設定をやめますか',
    description: '何も失われません。Korvel を接続すれば、いつでも続けられます。',
    walletIsLost:
      'Korvel がウォレットを作成しています。今やめると、新しいウォレットで最初からやり直すことになります。',
    continueButton: '続ける',
    exitButton: 'やめる',
  },
  deviceDisconnectedAlert: {
    title: 'Korvel の接続が切れました',
    description: '設定を続けるには、もう一度接続してください。',
    reconnectButton: 'もう一度接続する',
  },
  landingScreen: {
    title: 'Korvel を設定する',
    subtitle: '10 分ほどかかります。バックアップ用のカードとペンをご用意ください。',
    startButton: '始める',
    differentButton: 'デバイスの見た目が違います',
  },
  suspiciousDeviceScreen: {
    title: 'まだ使わないでください',
    subtitle: '誰かがこのデバイスに触れたかもしれません。あとでコインを奪われるおそれがあります。',
    advice: {
      unplug: '抜いて、箱を取っておいてください。',
      noWallet: 'ウォレットを入れないでください。付いてきたウォレットも決して使わないでください。',
      write: 'ご連絡ください。安全かどうかを一緒に確かめます。',
    },
    helpButton: 'サポートを見る',
    backButton: 'やはり問題ありませんでした',
  },
  securityCheckScreen: {
    title: '本当に新品ですか',
    subtitle: '箱を確かめれば、細工されたデバイスから身を守れます。',
    yes: 'はい',
    no: 'いいえ、またはわからない',
    untrustedReseller: {
      title: '信頼できる店から買った',
      description: '当社の直営店か、当社のサイトに載っている販売店です。',
    },
    plasticWrap: {
      title: '包装が閉じていた',
      description: 'フィルム全体に当社の名前が印刷され、誰も開けていませんでした。',
    },
    packaging: {
      title: '箱に手が加えられていなかった',
      description: 'のり付けされていて、破らないと開きませんでした。',
    },
    securitySeal: {
      title: '差し込み口のシールが無傷だった',
      description: '小さなホログラムに、切れ目も汚れものりの跡もありませんでした。',
    },
    firmwareAlreadyInstalled: {
      title: '以前に使ったことがある',
      description: 'すでにファームウェアが入っています。新品には入っていません。',
    },
  },
  firmwareInfoScreen: {
    subtitle: '新品には入っていません。誰かが別のものを入れておくことを防ぐためです。',
  },
  confirmFirmwareUpdateScreen: {
    title: '新しいファームウェアがあります',
    subtitle: 'Korvel 用のバージョン {version} が用意できています。',
  },
  deviceAuthenticitySuccessScreen: {
    title: 'お使いの Korvel は正規品です',
    subtitle: '{deviceName} は当社製だと証明されました。',
  },
  deviceTutorialScreen: { title: '使い方を Korvel が案内します', actionLabel: 'スキップ' },
  createOrRecoverScreen: {
    title: 'ウォレットをお持ちですか',
    subtitle: 'バックアップからここに移すか、このデバイスで新しく作ります。',
    createButton: '新しいウォレットを作る',
    recoverButton: 'バックアップから復元する',
  },
  createWalletLoadingScreen: { title: '新しいウォレットの準備をしています' },
  walletBackupTutorialScreen: {
    step1: {
      callout: 'ウォレットのバックアップ',
      title: 'カードに書いたいくつかの単語',
      description:
        'コインの鍵となるものです。デバイスに一度だけ表示されるので、書き留めてください。',
    },
    step2: {
      callout: 'なぜ必要ですか',
      title: 'デバイスは買い替えられますが、ウォレットはバックアップなしには戻せません',
      risks: { stolen: '盗難', lost: '紛失', damaged: '故障' },
    },
    step3: {
      callout: '単語を知っているのは',
      title: 'デバイスとご本人だけ',
      description:
        '単語を尋ねる人は、助けてくれる人ではありません。当社が尋ねることは決してありません。',
      device: { title: 'Korvel', description: '単語を作り、保管します' },
      words: { title: 'カード', description: 'ただ一つの控えです' },
      app: {
        title: 'スマートフォンとパソコン',
        description: '決して教えません。写真もファイルも残しません',
      },
    },
    step4: {
      callout: 'どこに保管しますか',
      title: '宝石のように、人目につかない乾いた場所に',
      description:
        'カードを見つけた人は、コインを手にできます。カードをなくすと、コインも失うおそれがあります。',
    },
    step5: {
      callout: 'どのバックアップにしますか',
      title: 'ほとんどの方に、これが合います',
      description: '新しいウォレットには、ほかのものも選べます。',
      changeButton: 'すべてのバックアップを表示',
    },
    step6: {
      callout: '準備はいいですか',
      title: 'カードとペンをご用意ください',
      description:
        '一人で、落ち着いて進めてください。単語の表示中にデバイスを抜くと、新しいウォレットで最初からやり直しになります。',
      createButton: 'ウォレットを作る',
    },
  },
  walletBackupSheet: {
    title: 'バックアップを選ぶ',
    timeLabel: '時間',
    formatLabel: '形式',
    storageLabel: '保管',
    shamirSingle: {
      title: '20 語のカード 1 枚',
      description: 'ほとんどの方に',
      timeDescription: '<bold>5 分</bold>ほど。',
      formatDescription: '書き間違いに気づける <bold>20 語</bold>。',
      storageDescription: 'カード 1 枚を安全な場所に。',
    },
    shamirAdvanced: {
      title: '20 語ずつのカード数枚',
      description: '大きな金額に',
      timeDescription: '<bold>カード 1 枚につき 5 分</bold>ほど。',
      formatDescription:
        '<bold>何枚かのカードをそろえる</bold>とウォレットを戻せます。たとえば 3 枚のうち 2 枚です。',
      storageDescription: 'カードは別々の場所に。1 枚だけでは泥棒の役に立ちません。',
    },
    words12: {
      title: '12 語のカード 1 枚',
      description: 'ほかのウォレットでも使う方に',
      formatDescription: 'ほぼすべてのウォレットで使える <bold>12 語</bold>。',
      storageDescription: 'カード 1 枚を安全な場所に。',
    },
    words24: {
      title: '24 語のカード 1 枚',
      description: 'ほかのウォレットでも使う方に',
      formatDescription: 'ほぼすべてのウォレットで使える <bold>24 語</bold>。',
      storageDescription: 'カード 1 枚を安全な場所に。',
    },
  },
  walletCreationScreen: {
    title: 'Korvel がウォレットを作っています',
    failure: {
      title: '新しいウォレットはできていません',
      description: 'Korvel がウォレットを作れませんでした。もう一度お試しください。',
    },
  },
  walletCreatedSuccessScreen: { successLabel: 'ウォレットの準備ができました' },
  walletBackupRecapScreen: {
    step1: {
      callout: '覚えておいてください',
      title: 'デバイスに何かあったときは',
      step1: 'Korvel をなくす、盗まれる、または壊れる。',
      step2: '別の Korvel を用意する。',
      step3: 'そのデバイスに、カードの単語を入力する。',
      step4: 'ウォレットもコインも元どおりになる。',
    },
    step2: {
      callout: '決してオンラインに置かない',
      title: '写真もファイルもメッセージもなし。単語はカードの上だけに',
    },
    step3: {
      callout: '決して教えない',
      title: '単語を尋ねる人の狙いはコインです。当社が尋ねることは決してありません',
    },
    step4: {
      callout: 'ご自身の責任です',
      title: 'バックアップがないと、コインは誰にも戻せません。当社にもできません',
      holdToConfirmButton: '長押しで確認',
    },
  },
  recoveryInstructionsScreen: {
    title: 'ウォレットを復元する',
    subtitle: 'バックアップから、コインもすべて元に戻せます。',
    backup: 'バックアップをご用意ください。12、18、20、24、33 語のどれかです。',
    onDevice: '単語は Korvel に入力します。手順は画面に表示されます。',
    nowhereElse: '誰に頼まれても、スマートフォンやパソコンには決して入力しないでください。',
    startButton: 'デバイスで始める',
  },
  walletRecoveryRecapScreen: {
    step1: {
      callout: '覚えておいてください',
      title: 'バックアップは今後もコインの鍵です。安全な場所に戻してください',
    },
    step2: {
      callout: '決して教えない',
      title: '単語を尋ねる人の狙いはコインです。当社が尋ねることは決してありません',
    },
  },
  createPinScreen: {
    title: 'PIN で Korvel を守る',
    subtitle: 'PIN がないと、デバイスを拾った人が使えてしまいます。',
    setButton: 'デバイスで PIN を決める',
    skipButton: 'あとで',
    failure: {
      title: 'まだ PIN がありません',
      description:
        '二つの PIN が違っていたか、デバイスが受け付けませんでした。もう一度お試しください。',
    },
  },
  congratulationsScreen: {
    title: '完了しました',
    subtitle: 'これからは {deviceName} がコインを守ります。',
    continueButton: 'ウォレットを見る',
  },
  backupFailedModal: {
    title: 'ウォレットのバックアップが不完全です',
    subtitle: '単語の表示中にデバイスが中断されました。単語は一度しか表示されません。',
    reasons: {
      words: '書き留めた単語は捨ててください。',
      coins:
        'このウォレットにコインを入れないでください。入っている場合は、先に別の場所へ送ってください。',
      again: 'デバイスを初期化して、新しいウォレットでやり直してください。',
    },
    wipeButton: '初期化してやり直す',
    laterButton: 'あとで',
  },
  backupNotSetSheet: {
    title: 'ウォレットのバックアップがまだありません',
    subtitle: 'Korvel をなくしたり壊したりすると、コインも失われます。',
    backUpButton: '今すぐバックアップする',
    laterButton: 'あとで',
    done: 'ウォレットのバックアップができました',
  },
} satisfies Translated<typeof english>;
