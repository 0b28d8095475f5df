import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: '接收 {coin}',
  discovery: '正在查找您的账户…',
  qrCode: '地址的二维码',
  verify: '在我的 Korvel 上核对',
  confirmed: '已在您的 Korvel 上确认',
  share: '分享',
  copyFailed: '无法复制地址。',
  watchOnlyWarning: '您只是在观察此账户。没有设备能确认这个地址属于您：使用前请先对比。',
  destinationTag:
    '向此地址转入 {coinSymbol} 不需要目标标签或备注。<link>为什么有些地方会要求</link>',
  crossroads: {
    title: '您想接收什么？',
    own: '您的币',
    others: '其他币',
    onNetwork: '{networkName} 网络',
  },
  accounts: { title: '收到哪个账户？' },
  copiedSheet: {
    title: '地址已复制',
    description: '恶意应用可能会调换您复制的内容。粘贴后，请与您的 Korvel 上的地址对比。',
  },
  sharedSheet: {
    title: '地址已分享',
    description: '它可能在途中被改动。请询问对方收到的内容，并与您的 Korvel 上的地址对比。',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress: 'Cardano 地址很长。您的 Korvel 会分几页显示。',
      sharedAssetsAndTokens: '以太币和 Ethereum 上的所有代币都使用这一个地址。',
      token: '只能在 {networkName} 上接收此代币。在其他网络上会丢失。',
    },
  },
  addressVerificationScreen: {
    pastedTitle: '将粘贴的内容与您的 Korvel 上的地址对比',
    sharedTitle: '将对方收到的内容与您的 Korvel 上的地址对比',
    verifiedTitle: '这是您的 Korvel 上的地址吗？',
  },
  verificationAlerts: {
    refused: {
      title: '您没有确认地址',
      description:
        '如果您的 Korvel 显示的地址与这部手机不同，两个都不要使用，并联系我们的支持团队。',
    },
    otherPassphrase: {
      title: '此账户使用的是另一个密语',
      description: '请打开它所属的钱包，然后再次核对地址。',
    },
    failed: {
      title: '地址没有核对',
      description: '您的 Korvel 没有回应。请连接并解锁，然后重试。',
    },
  },
  foreignAddress: {
    title: '不要使用此地址',
    description:
      '应用得到的地址不属于您的钱包。发送到那里的币可能会丢失。请更新应用，如果再次出现，请联系我们的支持团队。',
  },
  addressList: {
    title: '地址',
    openButtonAccessibilityLabel: '此账户的所有地址',
    fresh: '新',
    add: '新地址',
    noMore: '请先使用其中一个。超出这些地址，其他钱包会找不到您的币。',
  },
  addressDetail: {
    title: '地址',
    received: '已收到',
    unused: '尚未使用',
    reuseWarning:
      '此地址仍然可用。知道它的人能看到转入其中的一切：用新地址可以分开。<link>了解更多</link>',
  },
  deviceCompromisedScreen: { title: '收款已关闭：此设备可能不安全' },
} satisfies Translated<typeof english>;
