import { withDevice } from '@korvel/connect/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import { getAvailableAccountTypes } from '../accounts/accountTypes';
import { getDescriptorForNetworkType } from './deviceCalls';
import { prepareNewAccountPayload } from './newAccount';

it('names accounts by what the device answers, and shows nothing on it', () =>
  withDevice({}, async ({ connect, device }) => {
    const name = async (networkType: 'bitcoin' | 'ripple', coin: 'btc' | 'xrp', path: string) => {
      const answer = await getDescriptorForNetworkType(
        { device: {}, networkType, coin, path },
        connect,
      );
      return answer.success ? answer.payload.descriptor : answer.error.message;
    };
    expect(await name('bitcoin', 'btc', "m/84'/0'/0'")).toMatch(/^zpub/);
    expect(await name('bitcoin', 'btc', "m/86'/0'/0'")).toMatch(/^tr\(/);
    expect(await name('ripple', 'xrp', "m/44'/144'/0'/0/0")).toMatch(/^r/);
    expect(device.shown).toEqual([]);
  }));

const firmware = { version: [2, 12, 1] as [number, number, number], isBitcoinOnly: false };

it("derives another maker's accounts one further, as discovery does", () =>
  withDevice({ firmware }, async ({ connect, record }) => {
    const opened = await connect.getDeviceState({ device: { useEmptyPassphrase: true } });
    const device = { ...record, ...(opened.success && opened.payload) } as KorvelDevice;
    const accountInfo = { descriptor: 'as the backend spells it', balance: '7' };
    const getAccountInfo = async () => ({ success: true, payload: accountInfo });
    const payload = await prepareNewAccountPayload(
      {
        accountType: 'ledger',
        networkSymbol: 'trx',
        index: 0,
        accountTypes: getAvailableAccountTypes('trx', { isDebug: true }),
        device,
      },
      { ...connect, getAccountInfo } as unknown as typeof connect,
    );
    expect(payload).toMatchObject({
      path: "m/44'/195'/1'/0/0",
      index: 0,
      accountInfo: { descriptor: expect.stringMatching(/^T/), balance: '7' },
    });
  }));

it('answers why an account can not be added', () =>
  withDevice({}, async ({ connect, record }) => {
    const device = { ...record, connected: true, available: true } as KorvelDevice;
    const prepare = (wallet: KorvelDevice, accountTypes = getAvailableAccountTypes('btc')) =>
      prepareNewAccountPayload(
        { accountType: 'taproot', networkSymbol: 'btc', index: 0, accountTypes, device: wallet },
        connect,
      );
    expect(await prepare(device, [])).toEqual(new Error('Missing path'));
    expect(await prepare({ ...device, state: undefined } as KorvelDevice)).toEqual(
      new Error('Missing path'),
    );
  }));
