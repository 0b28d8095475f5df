import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: '更新您的 Korvel', install: '安装固件' },
    subtitle: '需要几分钟，期间无法进行其他操作。',
    list: {
      item1: { update: '更新大约需要两分钟。', install: '安装大约需要两分钟。' },
      item2: '<b>不要拔下</b>您的 Korvel，并让此页面保持打开。',
      item3: {
        update: '您的钱包<b>仍在设备上</b>，您的币也原地不动。',
        install: '设备<b>只接受由制造商签名的固件</b>。',
      },
    },
    updateButton: '立即更新',
    installButton: '立即安装',
    cancelButton: '以后再说',
  },
  firmwareUpdateScreen: { updateFirmware: '更新固件', skipButton: '以后再说' },
  seedBottomSheet: {
    title: '您有钱包备份吗？',
    description: '更新不会改动您的钱包。但万一出了问题，只有备份能把它找回来。',
    continueButton: '我有',
    checkBackupButton: '先检查我的备份',
  },
  changelog: { button: '新内容', title: '新内容', unknown: '没有关于此版本的信息。' },
  installation: {
    keepConnected:
      '请让您的 Korvel 保持连接，并让此页面保持打开。如果中断，重新安装即可：不会丢失任何东西。',
    loading: { title: '正在获取固件', subtitle: '请稍候。' },
    confirming: { title: '请在您的 Korvel 上继续', subtitle: '它的屏幕会请您确认。' },
    disconnecting: { title: '拔下您的 Korvel', subtitle: '重新连接后安装就会开始。' },
    reconnecting: {
      title: '按住两个按钮并插上',
      subtitle: '屏幕显示已进入 bootloader 模式时松开。',
    },
    installing: { title: '正在安装固件 {version}', subtitle: '{progress}%' },
    installingOnTheWay: {
      title: '正在准备您的 Korvel',
      subtitle: '{progress}%。之后还有一次安装。',
    },
    restarting: { title: '您的 Korvel 正在重新启动', subtitle: '请稍候。' },
    finished: { title: '新固件已安装', subtitle: '您的 Korvel 已是最新。' },
    cancelled: { title: '没有安装任何内容', subtitle: '您的 Korvel 和之前一样。' },
    failed: {
      disconnected: {
        title: '您的 Korvel 已断开',
        subtitle: '请重新连接，然后重试。没有任何内容丢失。',
      },
      other: { title: '固件没有安装', subtitle: '您的币是安全的。请重试，最好换一根数据线。' },
    },
  },
  stuck: {
    button: '没有动静了吗？',
    title: '安装卡住了吗？',
    question: '请看您的 Korvel。只要屏幕上的进度条在动，即使时间长也一切正常。',
    next: '它不动',
    tips: {
      wait: '请再等两分钟：有些步骤不显示任何内容。',
      reconnect: '然后拔下您的 Korvel 再重新连接，如果有，请换一根数据线。',
      again: '重新开始安装。没有任何内容丢失。',
    },
  },
  changeLanguage: {
    success: '您的 Korvel 的语言现在是{languageName}',
    failure: {
      title: '语言没有更改',
      description: '请保持 Korvel 连接，然后重试。如果仍然不行，请更新固件。',
    },
  },
} satisfies Translated<typeof english>;
