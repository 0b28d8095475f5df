import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: '我的资产',
  unknownTotal: '价值未知',
  withoutPrice: '不含 {coins}：目前没有它们的价格。',
  actions: {
    connectDevice: '连接',
    findAccounts: '重试',
    unlock: '解锁',
    pair: '继续',
    takeDevice: '在这里使用',
  },
  discovery: {
    failedCoins: '有些账户无法读取：{coins}。其中的资产未计入总额。',
    unfinished: '账户查找没有完成，可能有遗漏。',
  },
  emptyPassphraseWallet: {
    title: '这个密语钱包是新的，里面是空的。如果您以为这里有钱，说明您以前用的是另一个密语。',
    button: '试试另一个密语',
  },
  emptyState: {
    noDevice: { title: '连接您的 Korvel', subtitle: '之后 Velto 会找到您的账户并显示其中的资产。' },
    deviceAway: {
      title: '您的 Korvel 未连接',
      subtitle: '这个钱包还没有已知的账户。它们要由您的设备来查找。',
    },
    discoveryNotFinished: {
      title: '还没有找到您的账户',
      subtitle: '查找没有完成。请让您的 Korvel 保持连接，然后重试。',
    },
    locked: { title: '您的 Korvel 已锁定', subtitle: '解锁后，Velto 就会找到您的账户。' },
    notPaired: {
      title: '允许 Velto 使用您的 Korvel',
      subtitle: '设备会请您确认，并可能显示一个需要在此输入的代码。',
    },
    usedElsewhere: { title: '另一个应用正在使用您的 Korvel', subtitle: '它一次只能回应一个应用。' },
    withoutWallet: { title: '这台 Korvel 上还没有钱包' },
    needsFirmware: {
      title: '您的 Korvel 现在无法使用',
      subtitle: '它在等待固件。如果您没有开始更新，请拔下设备再重新连接。',
    },
    unreadable: { title: '您的 Korvel 没有回应', subtitle: '请拔下再重新连接，最好换一根数据线。' },
    busy: { title: '请稍候', subtitle: '您的 Korvel 正忙于其他事情。' },
  },
} satisfies Translated<typeof english>;
