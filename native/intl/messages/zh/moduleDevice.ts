import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: '另一个应用正在使用您的 Korvel',
    description: '它一次只能回应一个应用。',
    appendix: {
      bullet1: '请先完成您在另一个应用或浏览器标签页中的操作。',
      bullet2: '然后在这里使用您的 Korvel。另一个应用会断开连接。',
    },
    button: '在这里使用',
  },
  unsupportedFirmwareModal: {
    title: '您的 Korvel 的固件太旧',
    description: '您的币是安全的。Velto 需要更新的固件才能使用它们。',
  },
  incompatibleFirmwareModalAppendix: {
    title: '如何更新',
    lines: {
      '1': '在电脑上打开 Velto 网页版。',
      '2': '在那里连接您的 Korvel 并安装更新。',
      '3': '再回到这里连接。',
    },
  },
  noSeedWithFWModal: {
    title: '您的 Korvel 可以设置了',
    description: '上面还没有钱包。请在 Velto 网页版中创建或恢复一个钱包，然后再回到这里连接。',
    primaryButton: '在浏览器中设置',
  },
  noSeedModal: {
    title: '请先设置您的 Korvel',
    description: '上面还没有固件，也没有钱包。',
    appendix: {
      title: '在 Velto 网页版中',
      lines: {
        '1': '安装固件。',
        '2': '创建钱包，或从备份恢复钱包。',
        '3': '之后您的 Korvel 也可以在这里使用。',
      },
    },
    primaryButton: '在浏览器中设置',
  },
  genericErrorModal: {
    title: '您的 Korvel 没有回应',
    description: '您的币是安全的。请拔下设备再重新连接，最好换一根数据线。',
    buttons: { reconnect: '重新连接', help: '获取帮助' },
  },
  alerts: {
    lowBattery: {
      title: '请先给您的 Korvel 充电',
      description: '电量低于 {percentage}%，而更新不能中断。请给设备充电，然后重试。',
    },
    authenticityCheck: {
      title: '检查没有完成',
      description: '所以目前还没有结论。请在使用之前检查您的 Korvel。',
    },
  },
  dangerBanner: { title: '此 Korvel 未通过安全检查。请勿使用。', button: '联系我们的支持团队' },
  toasts: { firmwareRevisionCheckOtherError: '无法检查您的 Korvel 的固件。Velto 会自动重试。' },
} satisfies Translated<typeof english>;
