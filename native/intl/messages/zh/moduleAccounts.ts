import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: '连接您的 Korvel 以添加账户',
    description: '这个钱包显示的是保存的内容。新账户要由它的设备来查找。',
  },
  accountDetail: {
    loading: '正在查找账户…',
    failed: '无法加载此账户。',
    settingsButton: '此账户的设置',
    send: '发送',
    receive: '收款',
    allTokens: '全部',
    price: '价格及 7 天涨跌',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: '请先更新您的设备',
        description: '{featureName}：{name} 目前的固件无法显示您要签名的内容。',
        primaryButtonTitle: '更新',
        secondaryButtonTitle: '暂不',
      },
    },
  },
  accountSettingsBip329: {
    title: '标签文件',
    description: '与其他钱包互通地址和付款的标签 (BIP-329)。',
    importButton: '导入',
    exportButton: '导出',
    import: {
      importFailedToast: '无法读取文件。没有导入任何内容。',
      invalidFileToast: '这不是有效的标签文件。没有导入任何内容。',
      importSuccessfulToast: '文件中的标签已加入您的钱包',
    },
    export: {
      success: '标签已保存',
      nothing: '在这部手机上，此账户还没有带标签的地址或付款。',
      fileSavingNotSupported: '这部手机无法从这里保存文件。',
      exportFailed: '无法保存文件。请换一个文件夹。',
    },
  },
  tronResources: {
    title: '付款的费用',
    bandwidth: { label: '带宽', description: '用于支付普通付款，一天内恢复。' },
    energy: { label: '能量', description: '用于支付代币付款。质押 TRX 可以获得。' },
  },
} satisfies Translated<typeof english>;
