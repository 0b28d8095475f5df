import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountImport';

export default {
  title: '观察一个账户',
  selectNetwork: '无需设备即可查看账户里有什么，但不能花费。是哪种币？',
  loading: '正在查看账户…',
  xpubScanScreen: {
    title: { xpub: '哪个 {coin} 账户？', address: '哪个 {coin} 账户？' },
    label: { xpub: '公钥 (XPUB)', address: '地址' },
    recoveryWords: '切勿在这里输入助记词或私钥。',
    invalidAddress: '地址无效',
    scan: '扫描二维码',
    submit: '查找账户',
    hintBottomSheet: {
      title: { xpub: '公钥在哪里？', address: '地址在哪里？' },
      text: {
        xpub: '在您的另一个钱包中打开该账户，查看详情：公钥以 xpub、ypub 或 zpub 开头。它能显示您的付款，但不能花费。切勿在这里输入助记词。',
        address: '在您的另一个钱包中打开该账户，选择“收款”。切勿在这里输入助记词。',
      },
    },
    alert: {
      xpub: {
        title: '这是测试网络的公钥',
        description: '那里的币没有价值。请输入真实 Bitcoin 账户的公钥。',
      },
      address: {
        title: '这只是一个地址',
        description: '一个账户有许多地址。请输入它的公钥 (XPUB)，它涵盖所有地址。',
        hintButton: '在哪里能找到？',
      },
    },
  },
  errors: {
    invalidXpub: { title: '这不是公钥', description: '请与来源对比，可能少了一个字符。' },
    invalidReceiveAddress: { title: '这不是地址', description: '请与来源对比，可能少了一个字符。' },
    networkError: { title: '没有连接', description: '无法读取账户。请检查您的网络连接。' },
    unknownError: { title: '无法读取账户', description: '请稍后重试。' },
  },
  summaryScreen: {
    title: '找到了',
    subtitle: '给它起个名字，从现在起观察它。',
    name: '名称',
    defaultName: '{coin}（观察）',
    watch: '观察此账户',
    alreadyWatched: '您已经在观察此账户。',
    showWatched: '显示账户',
  },
} satisfies Translated<typeof english>;
