import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: '搜索代币',
    listFailed: '无法加载代币列表。',
    enterByHand: '手动输入代币',
  },
  issuer: '发行方',
  manual: {
    title: '哪个代币？',
    code: '代码，例如 USDC',
    issuer: '发行方地址',
    wrongCode: '代码最多 12 个字母和数字。',
    wrongIssuer: '这不是 Stellar 地址。请与来源对比。',
    ownAddress: '这是您自己的地址。请输入发行方的地址。',
    warning: '任何人都可以给代币起任何名字。请从发行方自己的官网获取其地址。',
  },
  activation: {
    title: '激活 {tokenSymbol}',
    description:
      '在 Stellar 上，账户必须先同意某个代币才能接收它。在此期间，您的余额中有 {reserve} 无法花费。',
    confirm: '激活 {tokenSymbol}',
    signing: '请在您的 Korvel 上确认代币',
    sent: '您很快就可以接收 {tokenSymbol}',
    failed: '{tokenSymbol} 没有激活',
  },
  deactivation: {
    title: '停用 {tokenSymbol}',
    description:
      '此账户将无法再接收 {tokenSymbol}，您可以重新使用 {reserve}。您随时可以再次激活该代币。',
    confirm: '停用 {tokenSymbol}',
    signing: '请在您的 Korvel 上确认',
    sent: '{tokenSymbol} 很快就会停用',
    failed: '{tokenSymbol} 没有停用',
    offer: '您没有 {tokenSymbol}。停用该代币后，您可以多使用 {reserve}。',
  },
  uncertain: {
    title: '答复丢失了',
    description: '{tokenSymbol} 的更改仍可能生效。重试之前，请过几分钟查看账户。',
  },
  obstacles: {
    notEmpty: '请先将您持有的 {tokenSymbol} 转到别处。',
    alreadyHeld: '此账户已经可以接收 {tokenSymbol}。',
    noFee: '您的余额不足以支付手续费。',
    notEnoughCoins: '您的余额中需要有 {reserve} 和手续费。',
  },
} satisfies Translated<typeof english>;
