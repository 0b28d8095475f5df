import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: '显示您的设备和钱包',
  activity: '动态',
  activityUnseen: '动态，有新内容',
  watched: { title: '观察账户', subtitle: '无需设备' },
  status: { connected: '已连接', disconnected: '未连接', bootloader: 'Bootloader' },
  wallet: { title: '钱包', standard: '标准钱包', passphrase: '密语钱包 #{number}' },
  deviceButtons: {
    devices: '设备',
    deviceSettings: '设备设置',
    connect: '连接设备',
    connectAnother: '连接另一台',
    addHiddenWallet: '打开密语钱包',
  },
} satisfies Translated<typeof english>;
