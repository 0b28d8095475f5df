import type { Translated } from '../../catalogue';
import type english from '../en/deviceManager';

export default {
  defaultHeader: 'Velto',
  unknownDevice: 'Korvel',
  hint: 'デバイスとウォレットを表示します',
  activity: 'アクティビティ',
  activityUnseen: 'アクティビティ、新着あり',
  watched: { title: '閲覧専用の口座', subtitle: 'デバイスなし' },
  status: { connected: '接続済み', disconnected: '未接続', bootloader: 'Bootloader' },
  wallet: {
    title: 'ウォレット',
    standard: '標準ウォレット',
    passphrase: 'パスフレーズウォレット #{number}',
  },
  deviceButtons: {
    devices: 'デバイス',
    deviceSettings: 'デバイスの設定',
    connect: 'デバイスを接続する',
    connectAnother: '別のデバイスを接続する',
    addHiddenWallet: 'パスフレーズウォレットを開く',
  },
} satisfies Translated<typeof english>;
