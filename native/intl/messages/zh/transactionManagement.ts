import type { Translated } from '../../catalogue';
import type english from '../en/transactionManagement';

export default {
  fees: {
    title: '手续费',
    change: '更改手续费',
    suggested: '推荐',
    levels: { economy: '经济', low: '低', normal: '标准', high: '高', custom: '自定义手续费' },
    time: {
      seconds: '{count, plural, other {约 # 秒}}',
      minutes: '{count, plural, other {约 # 分钟}}',
      hours: '{count, plural, other {约 # 小时}}',
    },
    levelUnavailable: '尚不清楚',
    description: {
      infoAccessibilityLabel: '关于此手续费',
      title: { ethereum: '最高手续费', general: '手续费', tron: '手续费' },
      body: '它付给维持网络运行的人。手续费越高，您的付款确认得越快。',
      bodyRipple: '它非常少，并由网络销毁：没有人得到它。',
      bodyTron: 'Tron 会消耗带宽和能量。您的账户不足的部分用 {networkDisplaySymbol} 支付。',
      bodyTronAccountActivation:
        '此收款方还没有账户。开户需要 1 {networkDisplaySymbol}，由网络收取。',
    },
    custom: {
      card: { label: '自定义手续费' },
      bottomSheet: {
        title: '自定义手续费',
        feePerUnit: '费率',
        gasPrice: 'Gas 价格',
        gasLimit: 'Gas 上限',
        maxFeePerGas: '最高 Gas 价格',
        maxPriorityFeePerGas: '其中的加速小费',
        hint: '目前标准为 {fee}。越高越快。',
        total: '手续费总计',
        confirmButton: '使用此手续费',
        errors: {
          decimals: '小数位太多，或不是数字。',
          feePerUnit: { low: '手续费这么低的付款，网络不会传送。', high: '这远远超过网络所需。' },
          feeLimit: {
            invalid: '必须是大于 0 的整数。',
            low: '低于 {minGasLimit} 时，付款会失败，手续费也会损失。',
            unavailable: '目前还不知道这笔付款需要多少。请稍后重试。',
          },
          maxFeePerGas: {
            outOfRange: '必须在 {minFee} 和 {maxFee} 之间。',
            lessThanPriority: '最高价格必须能涵盖小费。',
          },
          maxPriorityFee: {
            min: '小费至少为 {minPriorityFee}。',
            higherThanMaxFee: '小费是最高价格的一部分，不能超过它。',
          },
        },
      },
    },
    tron: {
      feeLimit: '最多可花费',
      feeLimitBelowRecommended: '低于 {minFeeLimit} 时，付款会失败，手续费也会损失。',
    },
  },
  precomposedTransaction: {
    errors: {
      amountNotEnough: '您的余额不足以支付该金额和此手续费。',
      amountNotEnoughCurrencyFee: '此账户中的币不足以支付此手续费。',
      other: '以此手续费无法付款。请换一个。',
    },
  },
  networkReserveBanner: {
    title: '{amount} {displaySymbol} 留在账户中，用于支付您以后的操作。',
    buttonTitle: '更改',
  },
  review: {
    title: '确认之前请对比',
    sameNotice: '只有两者相同时，才在设备上确认。',
    signedTitle: '可以发送了',
    signed: '您已在设备上确认了全部内容。',
    cancelAlert: { title: '取消这笔付款？', continueButton: '继续付款' },
    outputs: {
      addressLabel: '地址',
      amountLabel: '金额',
      contractLabel: '合约',
      swapContractLabel: '执行兑换的合约',
      approveLabel: '允许的金额',
      approveToLabel: '允许的对象',
      revokeLabel: '授权',
      revokeApprovalFromLabel: '不再允许的对象',
      tokenApprovalLabel: '允许被花费的代币',
      tokenRevocationLabel: '不再允许被花费的代币',
      dataLabel: '数据',
      destinationTagLabel: '目标标签 (Tag)',
      memoLabel: '备注 (Memo)',
      recipientLabel: '收款方',
      cardanoFingerprintLabel: '代币指纹',
      cardanoKorvelAmountLabel: '设备上的金额',
      summary: { label: '总计（含手续费）', total: '总计', fee: '手续费', maxFee: '手续费上限' },
    },
    validity: {
      left: '请在 {time} 内发送',
      alert: {
        title: '时间已到',
        description: '网络不再接受这笔付款。没有发送任何内容：请重新签名。',
      },
    },
  },
  stayOnScreenAlert: { title: '现在离开？', removeButton: '离开', stayButton: '留下' },
} satisfies Translated<typeof english>;
