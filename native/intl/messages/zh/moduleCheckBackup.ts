import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: '检查您的备份',
      title: '您的单词正确吗？',
      description: '只要错一个单词，备份就毫无用处。最好现在就弄清楚。',
    },
    step2: {
      callout: '只在设备上',
      title: '拿出您的卡片',
      description: '在您的 Korvel 上输入单词。它会与自己的钱包比对，这部手机永远不会知道这些单词。',
      startButton: '在设备上开始',
    },
  },
  checkBackupScreen: {
    title: '在您的 Korvel 上输入单词',
    disconnected: '连接您的 Korvel 以继续',
    stopped: '检查没有完成',
  },
  checkBackupSuccessScreen: { title: '您的备份正确' },
  checkBackupRecapScreen: {
    callout: '请记住',
    title: '把卡片放回安全的地方',
    description: '每年看一次，确保字迹仍然清晰。',
  },
  checkBackupFailScreen: {
    title: '这些不是这个钱包的单词',
    subtitle: '看看是否有看错的单词、顺序颠倒的两个单词，或者另有一张卡片。',
    helpButton: '我找不到错误',
  },
  checkBackupSupportScreen: {
    title: '我们来帮您',
    description: '只要设备还在您手里，您的币就是安全的。切勿把单词告诉我们或任何人。',
    button: '联系我们',
  },
} satisfies Translated<typeof english>;
