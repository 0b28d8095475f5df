import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: '币', defi: 'DeFi', hidden: '已隐藏', inactive: '未激活' },
    hiddenByUser: '由您隐藏',
    unrecognized: '未知代币。不请自来的代币大多是骗局。',
    noDefiTokens: '没有在其他应用中产生收益的代币',
    noHiddenTokens: '没有隐藏的代币',
  },
  accountsScreen: {
    title: '账户',
    empty: { title: '还没有账户', subtitle: '连接您的 Korvel 并打开相应的币后，账户会列在这里。' },
    add: {
      title: '添加账户',
      device: { title: '来自这台 Korvel', subtitle: '另一个账户，或另一种币' },
      watch: { title: '观察账户', subtitle: '无需设备即可查看余额' },
    },
    networkFilter: { title: '哪些币？', done: '显示账户', showAllButton: '显示所有账户' },
  },
  accountSettingsScreen: {
    title: '账户设置',
    name: '名称',
    coin: '币',
    accountType: '类型',
    path: '路径',
    renameForm: { title: '重命名账户', label: '名称', submit: '使用此名称' },
    showXpub: {
      title: '公钥 (XPUB)',
      subtitle: '他人可以查看此账户，但不能花费',
      onDevice: '请看您的 Korvel',
    },
    signAndVerify: { title: '签名与验证', subtitle: '证明某个地址属于您，或核验一份证明' },
    removeCoin: {
      button: '关闭 {coin}',
      title: '关闭 {coin}？',
      description:
        '它的所有账户连同您起的名称都会从这部手机上移除。您的币原地不动，重新打开后会再次显示。',
      confirm: '关闭',
    },
    removeAccount: {
      button: '停止观察此账户',
      title: '停止观察此账户？',
      description: '它会从这部手机上移除。其中的 {coin} 原地不动。',
      confirm: '停止观察',
    },
    xpubBottomSheet: {
      title: '公钥 (XPUB)',
      viewOnlyWarning: {
        title: '您的 Korvel 未连接',
        description: '它无法确认这把公钥属于您。如果公钥有误，发到其地址的币将会丢失。',
        primaryButton: '仍然显示',
        secondaryButton: '返回',
      },
      unverifiedWarning: {
        title: '没有设备确认过这把公钥',
        subtitle: '在依赖它之前，请与您的 Korvel 上的公钥对比。',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: '未知代币', emptyTitle: '没有隐藏的代币' },
  },
  tokenSettings: { contractAddress: '合约地址' },
  signAndVerify: {
    tabs: { sign: '签名', verify: '验证' },
    message: '消息',
    address: '地址',
    olderAddresses: '同时提供较早的地址',
    notAnAddress: '这不是此币的地址。请与来源对比。',
    notASignature: '这个签名不完整。请重新复制。',
    signature: '签名',
    publicKey: '公钥',
    format: '格式',
    formats: { plain: '标准', electrum: 'Electrum', cose: 'COSE' },
    sign: '在我的 Korvel 上签名',
    signed: '已签名。拿到这三项的人都可以核验消息出自您。',
    verifyThis: '核验此签名',
    verify: '验证',
    clear: '清空',
    verified: '签名有效：消息来自此地址的所有者。',
    notVerified: '签名不匹配。消息、地址或签名被改动过。',
    deviceFailed: '您的 Korvel 没有回应',
  },
} satisfies Translated<typeof english>;
