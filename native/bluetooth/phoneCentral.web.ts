import type { BleCentral } from './central';

export const BleErrorCode = {
  DeviceMTUChangeFailed: 206,
} as const;

export const createCentral = (): BleCentral => {
  throw new Error('soon');
};
