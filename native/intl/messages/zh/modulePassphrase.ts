import type { Translated } from '../../catalogue';
import type english from '../en/modulePassphrase';

export default {
  title: '在您的 Korvel 上输入密语',
  subtitle:
    '每个密语打开各自的钱包。<bold>请检查每一个字符</bold>：有一个不同，打开的就是另一个空钱包。',
  passphraseFeatureUnlock: { title: '输入这个钱包的密语' },
  featureAuthorizationError: '这个密语属于另一个钱包',
  form: {
    createWalletInputLabel: '密语',
    hint: '大写字母和空格都算数。忘记的密语谁也无法找回。',
    submitButton: '继续',
    missing: '请输入密语以继续。',
    tooLong: '密语太长。',
  },
  enterPassphraseOnKorvel: { button: '在您的 Korvel 上输入' },
  noPassphrase: { button: '不使用密语继续' },
  confirmOnDevice: {
    title: '在您的 Korvel 上确认',
    description: '它会显示您输入的密语。每个字符都正确时请确认。',
  },
  passphraseMismatch: {
    title: '您已经有这个钱包',
    subtitle: '这个密语打开的钱包已经在应用里。',
    button: '前往这个钱包',
  },
  addWallet: {
    title: '打开密语钱包',
    subtitle: '每个密语打开各自的钱包，隐藏在标准钱包旁边。要查看已有的钱包，请准确输入它的密语。',
  },
  loading: '正在打开钱包',
  emptyWallet: {
    title: '这个钱包是新的，里面是空的',
    subtitle: '如果您以为这里有钱，说明密语与以前用的不同：可能差一个字母、大小写或空格。',
    unknownTitle: '目前没有找到任何资产',
    unknownSubtitle: '有些账户无法读取：{coins}。如果您在那里有资产，密语可能是对的：请稍后再试。',
    tryAgainButton: '试试另一个密语',
    useButton: '作为新钱包打开',
  },
  verifyEmptyWallet: {
    title: '再次输入密语',
    subtitle: '这样您可以确定没有打错。请把它写下来：没有它，谁也拿不到这个钱包里的钱。',
  },
  failure: {
    mismatch: {
      title: '两次输入的密语不同',
      description: '没有添加钱包。请重新开始，并输入两次相同的密语。',
    },
    failed: { title: '钱包没有添加', description: '请确认您的 Korvel 已连接并解锁，然后重试。' },
  },
} satisfies Translated<typeof english>;
