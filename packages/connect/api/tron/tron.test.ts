import { tronAddressToHex, tronTxIdFromRawData } from '@korvel/tron';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { payloadOf, startChains, withDevice } from '../../testing';

const coin = 'trx';
const path = "m/44'/195'/0'/0/0";
/** Of eleven times "abandon" and "about", as other wallets show it. */
const ADDRESS = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';
const FRIEND = 'TMa34Q5bKhNkx1gQHsCVw2iegPJnXR8p12';
const USDT = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
const owner_address = tronAddressToHex(ADDRESS)!;
const to_address = tronAddressToHex(FRIEND)!;

let chains: Awaited<ReturnType<typeof startChains>>;
beforeAll(async () => {
  chains = await startChains();
});
afterAll(() => chains.close());

it('sends coins and tokens, freezes them, and the network takes it', () =>
  withDevice({ firmware: { version: [2, 12, 1], isBitcoinOnly: false } }, async (test) => {
    const { connect, device } = test;
    const chain = chains.tronChain(coin);
    chain.fund(ADDRESS, 500_000_000);
    chain.addToken({ contract: USDT, name: 'Tether', symbol: 'USDT', decimals: 6 });
    chain.fundToken(USDT, ADDRESS, 90_000_000);
    chain.mine();
    expect(payloadOf(await connect.tronGetAddress({ path })).address).toBe(ADDRESS);

    const send = async (type: string, more: object, fee_limit?: number) => {
      const contract = { type, parameter: { value: { owner_address, ...more } } } as never;
      const { blockHash, blockHeight } = payloadOf(await connect.blockchainGetInfo({ coin }));
      const { rawDataHex, bandwidth, ...fields } = payloadOf(
        await connect.tronComposeTransaction({ contract, blockHash, blockHeight, fee_limit }),
      );
      expect(bandwidth).toBe(rawDataHex.length / 2 + 134);
      const questions = device.shown.length;
      const order = { path, ...fields, fee_limit, contract: [contract] };
      const signed = payloadOf(await connect.tronSignTransaction(order));
      expect(signed.rawDataHex).toBe(rawDataHex);
      // The answer gets lost.
      chain.will('pushTransaction', 'vanish', 1);
      const answer = await connect.pushTransaction({ coin, tx: signed.serializedTx });
      expect(payloadOf(answer).txid).toBe(tronTxIdFromRawData(rawDataHex));
      chain.mine();
      const screens = device.shown.slice(questions).flatMap(({ lines = [] }) => lines);
      return screens.map(({ text }) => text);
    };

    expect(await send('TransferContract', { to_address, amount: 7_000_000 })).toEqual([
      FRIEND,
      '7 TRX',
      'Tron #1',
    ]);
    const transfer = `a9059cbb${to_address.slice(2).padStart(64, '0')}${(5e6).toString(16).padStart(64, '0')}`;
    const call = { contract_address: tronAddressToHex(USDT), data: transfer };
    expect(await send('TriggerSmartContract', call, 50_000_000)).toEqual([
      FRIEND,
      '5 USDT',
      'Tron #1',
      '50 TRX',
    ]);
    // Too little for the energy: it is mined, and fails.
    await send('TriggerSmartContract', call, 1_000_000);
    await send('FreezeBalanceV2Contract', { balance: '20000000', resource: 1 });

    const info = payloadOf(
      await connect.getAccountInfo({ coin, descriptor: ADDRESS, details: 'txs' }),
    );
    expect(info.tokens).toMatchObject([{ contract: USDT, balance: '85000000', standard: 'TRC20' }]);
    expect(info.misc?.tronResources).toMatchObject({
      totalEnergy: 200,
      stakingInfo: { stakedBalance: '20000000' },
    });
    const history = info.history.transactions ?? [];
    expect(history.map(({ type, amount }) => `${type} ${amount}`)).toEqual([
      'sent 20000000',
      'failed 0',
      'sent 0',
      'sent 7000000',
      'recv 0',
      'recv 500000000',
    ]);
    expect(history[2]?.tokens).toMatchObject([{ type: 'sent', amount: '5000000' }]);
    const spent = history.reduce((sum, { type, fee, amount }) => {
      return type === 'recv' ? sum + Number(amount) : sum - Number(fee) - Number(amount);
    }, 0);
    expect(Number(info.balance)).toBe(spent);
  }));

it('is refused for another account', () =>
  withDevice({ firmware: { version: [2, 12, 1], isBitcoinOnly: false } }, async ({ connect }) => {
    const value = { owner_address: to_address, to_address, amount: 1 };
    const order = {
      path,
      ref_block_bytes: '0000',
      ref_block_hash: '00'.repeat(8),
      expiration: 2,
      timestamp: 1,
      contract: [{ type: 'TransferContract' as const, parameter: { value } }],
    };
    expect(await connect.tronSignTransaction(order)).toMatchObject({
      error: { message: 'Not this account' },
    });
  }));
