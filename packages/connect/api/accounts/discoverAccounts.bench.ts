// A wallet's accounts, found with a device and backends that answer after a fixed time. What can't be
// avoided is the time that the device needs for its answers, and one backend's answer to the last one.
import type { CallOptions } from '@korvel/transport';
import { resolveAfter } from '@korvel/utils';
import { SimulatedUsbTransport, startChains, withDevice } from '../../testing';

const DEVICE_DELAY = 50;
const BACKEND_DELAY = 100;

class SlowTransport extends SimulatedUsbTransport {
  static busy = 0;
  static calls = 0;

  override async call(options: CallOptions) {
    const start = performance.now();
    await resolveAfter(DEVICE_DELAY);
    const answer = await super.call(options);
    SlowTransport.busy += performance.now() - start;
    SlowTransport.calls++;
    return answer;
  }
}

const symbols = ['btc', 'ltc', 'eth', 'bsc', 'arb', 'etc', 'doge', 'zec', 'bch'];
const chains = await startChains({ latency: BACKEND_DELAY });

await withDevice(
  { firmware: { version: [2, 12, 1], isBitcoinOnly: false } },
  async ({ connect }) => {
    for (const [coin, path] of [
      ['btc', "m/84'/0'/0'"],
      ['btc', "m/84'/0'/1'"],
      ['btc', "m/86'/0'/0'"],
      ['eth', "m/44'/60'/0'/0/0"],
    ] as const) {
      const info = await connect.getAccountInfo({ coin, path, details: 'tokenBalances' });
      if (!info.success) throw new Error(info.error.message);
      const { addresses, descriptor } = info.payload;
      chains.chain(coin).fund(addresses?.unused[0]?.address ?? descriptor, 1_000_000);
    }
    for (const coin of symbols) await connect.blockchainDisconnect({ coin });

    SlowTransport.busy = 0;
    SlowTransport.calls = 0;
    const start = performance.now();
    const answer = await connect.discoverAccounts({ coins: symbols.map((symbol) => ({ symbol })) });
    const time = performance.now() - start;
    if (!answer.success || answer.payload.nonempty !== 4 || answer.payload.failed)
      throw new Error(`Not all accounts were found: ${JSON.stringify(answer)}`);
    const ratio = time / (SlowTransport.busy + BACKEND_DELAY);
    const name = `22 kinds of accounts, ${SlowTransport.calls} device answers`;
    console.log(`${name.padEnd(56)} ${ratio.toFixed(3)} of the unavoidable time`);
  },
  SlowTransport,
);
await chains.close();
