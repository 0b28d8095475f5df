import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: '已连接', disconnected: '未连接', bootloader: 'Bootloader' },
  wallet: { standard: '标准钱包', passphrase: '密语钱包 #{number}' },
} satisfies Translated<typeof english>;
