import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: { title: '连接并解锁您的 Korvel', status: '正在等待您的 Korvel' },
  turnOnAndUnlockScreen: { title: '打开并解锁您的 Korvel', status: '正在等待您的 Korvel' },
  otherDeviceConnected: '请连接“{device}”。当前连接的是另一台设备。',
  pinScreen: { title: '在您的 Korvel 上输入 PIN' },
  pinKeypad: {
    title: { current: '输入您的 PIN', 'new': '设置新的 PIN', confirm: '再次输入新的 PIN' },
    subtitle: '您的 Korvel 会显示每个数字的位置。请在这里按相同的位置。',
    key: '位置 {place}',
    delete: '删除最后一位',
    submit: '确定',
  },
  wrongPin: {
    title: '这不是您的 PIN',
    description: '连续输错太多次 PIN 后，您的 Korvel 会自动清除。届时您的钱包备份可以恢复一切。',
  },
  crossroadsScreen: {
    title: '您想怎样连接您的 Korvel？',
    bluetooth: { title: '无线', subtitle: 'Korvel Zenta 7' },
    cable: { title: '用数据线', subtitle: '所有型号' },
  },
  helpModal: {
    title: '连接不上吗？',
    removeButton: '从应用中移除设备',
    pairing: { settings: { goToSettingsButton: '打开蓝牙设置' } },
    cable: {
      unlock: '如果设备显示锁，请先解锁。',
      rightCable: '请使用随附的数据线：很多其他的线只能充电。',
      otherApps: '关闭正在使用设备的其他应用。',
    },
    bluetooth: {
      near: '让设备靠近手机，并保持屏幕亮着。',
      switchedOn: '在两者上都打开蓝牙。',
      pairAgain: '如果手机能看到设备但连接不上，请在手机的蓝牙设置中移除它，然后重新配对。',
    },
  },
} satisfies Translated<typeof english>;
