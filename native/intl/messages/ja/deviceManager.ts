import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: { connected: '接続済み', disconnected: '未接続', bootloader: 'Bootloader' },
  wallet: { standard: '標準ウォレット', passphrase: 'パスフレーズウォレット #{number}' },
} satisfies Translated<typeof english>;
