import { getNetwork } from '@velto-common/wallet-config';
import { describe, expect, it } from 'vitest';
import { getCryptoAmountWithReserve, getCryptoMaxAmountWithReserve } from './reserve';

describe('the reserve for later fees', () => {
  const reserve = getNetwork('pol').nativeTokenReserve as string; // 0.1
  it.each([
    ['8', {}, '8', '8'],
    ['9.4', {}, '9.4', '9.4'],
    ['9.5', {}, '9.5', '9.5'],
    ['9.9', {}, '9.5', '9.5'],
    ['9.9', { isNetworkReserveEnabled: false }, '9.9', '9.9'],
    ['9.9', { contractAddress: '0xAb' }, '9.9', '9.9'],
    ['9.9', { balance: '0.1' }, '0', '0'],
  ])('keeps a reserve from %s', (amount, changes, usual, maximum) => {
    const options = {
      symbol: 'pol' as const,
      balance: '10',
      fee: String(0.5 - Number(reserve)),
      isNetworkReserveEnabled: true,
      amount,
      ...changes,
    };
    expect([getCryptoAmountWithReserve(options), getCryptoMaxAmountWithReserve(options)]).toEqual([
      usual,
      maximum,
    ]);
  });
});
