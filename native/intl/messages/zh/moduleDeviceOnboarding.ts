import type { Translated } from '../../catalogue';
import type english from '../en/moduleDeviceOnboarding';

export default {
  exitAlert: {
    title: '退出设置？',
    description: '不会丢失任何东西。重新连接您的 Korvel 后随时可以继续。',
    walletIsLost: '您的 Korvel 正在创建钱包。如果现在退出，您需要用新的钱包重新开始。',
    continueButton: '继续',
    exitButton: '退出',
  },
  deviceDisconnectedAlert: {
    title: '您的 Korvel 已断开',
    description: '重新连接即可继续设置。',
    reconnectButton: '重新连接',
  },
  landingScreen: {
    title: '设置您的 Korvel',
    subtitle: '大约需要十分钟。请准备好备份卡片和笔。',
    startButton: '开始',
    differentButton: '我的设备看起来不一样',
  },
  suspiciousDeviceScreen: {
    title: '先不要使用',
    subtitle: '可能有人动过这台设备。它以后可能会拿走您的币。',
    advice: {
      unplug: '拔下它，并保留包装盒。',
      noWallet: '不要在上面放任何钱包，也绝不要使用随它附带的钱包。',
      write: '联系我们：我们一起查明它是否安全。',
    },
    helpButton: '获取帮助',
    backButton: '其实一切正常',
  },
  securityCheckScreen: {
    title: '它真的是全新的吗？',
    subtitle: '检查一下包装盒，可以防止您用到被人动过手脚的设备。',
    yes: '是',
    no: '不是，或不确定',
    untrustedReseller: {
      title: '来自您信任的卖家',
      description: '来自我们自己的商店，或我们网站上列出的卖家。',
    },
    plasticWrap: { title: '塑封完好', description: '薄膜上印满了我们的名称，而且没有人打开过。' },
    packaging: { title: '包装盒未被动过', description: '它是粘牢的，必须撕开才能打开。' },
    securitySeal: {
      title: '接口上的封条完整',
      description: '小小的全息贴没有切口、污渍或胶水痕迹。',
    },
    firmwareAlreadyInstalled: {
      title: '您以前用过它',
      description: '上面已经有固件。全新设备出厂时没有固件。',
    },
  },
  firmwareInfoScreen: { subtitle: '全新设备出厂时不带固件，这样别人就无法装入其他东西。' },
  confirmFirmwareUpdateScreen: {
    title: '有更新的固件',
    subtitle: '您的 Korvel 可以使用版本 {version}。',
  },
  deviceAuthenticitySuccessScreen: {
    title: '您的 Korvel 是正品',
    subtitle: '{deviceName} 已证明它由我们制造。',
  },
  deviceTutorialScreen: { title: '您的 Korvel 会演示它的用法', actionLabel: '跳过' },
  createOrRecoverScreen: {
    title: '您已经有钱包了吗？',
    subtitle: '用备份把它恢复到这里，或让这台设备为您创建一个新的。',
    createButton: '创建新钱包',
    recoverButton: '从备份恢复',
  },
  createWalletLoadingScreen: { title: '正在为您的新钱包做准备' },
  walletBackupTutorialScreen: {
    step1: {
      callout: '您的钱包备份',
      title: '卡片上的几个单词',
      description: '它们是您的币的钥匙。设备只显示一次，由您抄写下来。',
    },
    step2: {
      callout: '为什么需要它',
      title: '设备可以更换，而钱包只有靠备份才能找回',
      risks: { stolen: '被盗', lost: '丢失', damaged: '损坏' },
    },
    step3: {
      callout: '谁知道这些单词',
      title: '只有您的设备和您',
      description: '向您索要单词的人都不是想帮您。我们从不索要。',
      device: { title: '您的 Korvel', description: '生成并保管单词' },
      words: { title: '您的卡片', description: '唯一的副本' },
      app: { title: '手机和电脑', description: '永远不知道：不拍照，不存文件' },
    },
    step4: {
      callout: '保管在哪里',
      title: '像珠宝一样，藏好并保持干燥',
      description: '谁找到卡片，谁就拥有您的币。丢了卡片，就可能丢了币。',
    },
    step5: {
      callout: '哪种备份',
      title: '这种几乎适合所有人',
      description: '您也可以为新钱包选择另一种。',
      changeButton: '显示所有备份',
    },
    step6: {
      callout: '准备好了吗？',
      title: '拿好卡片和笔',
      description: '请独自一人，慢慢来。如果设备在显示单词时被拔下，您就要用新钱包重新开始。',
      createButton: '创建钱包',
    },
  },
  walletBackupSheet: {
    title: '选择备份',
    timeLabel: '时间',
    formatLabel: '形式',
    storageLabel: '保管',
    shamirSingle: {
      title: '一张卡片，20 个单词',
      description: '适合几乎所有人',
      timeDescription: '约 <bold>5 分钟</bold>。',
      formatDescription: '<bold>20 个单词</bold>，能发现抄写错误。',
      storageDescription: '一张卡片，放在安全的地方。',
    },
    shamirAdvanced: {
      title: '多张卡片，每张 20 个单词',
      description: '适合大额资产',
      timeDescription: '<bold>每张卡片约 5 分钟</bold>。',
      formatDescription: '只有<bold>几张卡片合在一起</bold>才能找回钱包，例如三张中的两张。',
      storageDescription: '每张卡片放在不同的地方：小偷只拿到一张毫无用处。',
    },
    words12: {
      title: '一张卡片，12 个单词',
      description: '便于在其他钱包中使用',
      formatDescription: '<bold>12 个单词</bold>，几乎所有钱包都支持。',
      storageDescription: '一张卡片，放在安全的地方。',
    },
    words24: {
      title: '一张卡片，24 个单词',
      description: '便于在其他钱包中使用',
      formatDescription: '<bold>24 个单词</bold>，几乎所有钱包都支持。',
      storageDescription: '一张卡片，放在安全的地方。',
    },
  },
  walletCreationScreen: {
    title: '您的 Korvel 正在创建钱包',
    failure: { title: '没有创建新钱包', description: '您的 Korvel 无法创建钱包。请重试。' },
  },
  walletCreatedSuccessScreen: { successLabel: '您的钱包已就绪' },
  walletBackupRecapScreen: {
    step1: {
      callout: '请记住',
      title: '如果您的设备出了事',
      step1: '您的 Korvel 丢失、被盗或损坏。',
      step2: '您另买一台。',
      step3: '您在新设备上输入卡片上的单词。',
      step4: '您的钱包和币都回来了。',
    },
    step2: { callout: '绝不上网', title: '不拍照、不存文件、不发消息：单词只写在您的卡片上' },
    step3: { callout: '绝不告诉别人', title: '谁索要您的单词，谁就是想要您的币。我们从不索要' },
    step4: {
      callout: '您的责任',
      title: '没有备份，谁也无法找回您的币，我们也不能',
      holdToConfirmButton: '长按确认',
    },
  },
  recoveryInstructionsScreen: {
    title: '恢复您的钱包',
    subtitle: '备份可以找回钱包和其中所有的币。',
    backup: '拿出您的备份：12、18、20、24 或 33 个单词。',
    onDevice: '在您的 Korvel 上输入单词。它会告诉您怎么做。',
    nowhereElse: '无论谁要求，都绝不要在手机或电脑上输入它们。',
    startButton: '在设备上开始',
  },
  walletRecoveryRecapScreen: {
    step1: { callout: '请记住', title: '备份仍是您的币的钥匙：请放回安全的地方' },
    step2: { callout: '绝不告诉别人', title: '谁索要您的单词，谁就是想要您的币。我们从不索要' },
  },
  createPinScreen: {
    title: '用 PIN 保护您的 Korvel',
    subtitle: '没有 PIN，谁捡到设备谁就能使用。',
    setButton: '在设备上设置 PIN',
    skipButton: '以后再说',
    failure: { title: '还没有 PIN', description: '两次输入不一致，或设备没有接受。请重试。' },
  },
  congratulationsScreen: {
    title: '全部完成',
    subtitle: '从现在起，{deviceName} 会守护您的币。',
    continueButton: '查看我的钱包',
  },
  backupFailedModal: {
    title: '您的钱包没有完整的备份',
    subtitle: '设备在显示单词时被中断，而它只显示一次。',
    reasons: {
      words: '把已经抄下的单词扔掉。',
      coins: '不要在这个钱包里放币。如果里面有币，请先转到别处。',
      again: '清除设备，用新钱包重新开始。',
    },
    wipeButton: '清除并重新开始',
    laterButton: '以后再说',
  },
  backupNotSetSheet: {
    title: '您的钱包还没有备份',
    subtitle: '如果您的 Korvel 丢失或损坏，您的币也会随之消失。',
    backUpButton: '立即备份',
    laterButton: '以后再说',
    done: '您的钱包现在有备份了',
  },
} satisfies Translated<typeof english>;
