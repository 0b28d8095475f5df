import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  status: {
    connected: '接続済み',
    disconnected: '未接続',
    locked: 'ロック中',
    bootloader: 'Bootloader',
  },
  wallet: {
    unopened: 'まだ開いていません',
    standard: '標準ウォレット',
    passphrase: 'パスフレーズウォレット #{number}',
  },
} satisfies Translated<typeof english>;
