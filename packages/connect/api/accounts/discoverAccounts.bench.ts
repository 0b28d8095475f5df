// A wallet's accounts, found with a device and backends that answer after a fixed time. What can't be
// avoided is the time of the device for all accounts that there are, or of the longest chain of accounts
// with its backend, whichever is longer.
import type { CallOptions } from '@korvel/transport';
import { resolveAfter } from '@korvel/utils';
import { compareWithLimit } from '@korvel/utils/testing';
import { SimulatedUsbTransport, startChains, withDevice } from '../../testing';

const DEVICE_DELAY = 50;

class SlowTransport extends SimulatedUsbTransport {
  /** Milliseconds that the device has worked. */
  static busy = 0;

  override async call(options: CallOptions) {
    const start = performance.now();
    await resolveAfter(DEVICE_DELAY);
    const answer = await super.call(options);
    SlowTransport.busy += performance.now() - start;
    return answer;
  }
}

type Workload = {
  name: string;
  backendDelay: number;
  symbols: string[];
  used: [coin: string, path: string][];
  /** Times the unavoidable. */
  goal: number;
  /** In milliseconds. */
  unavoidable: (deviceBusy: number) => number;
};

/** How many times the unavoidable it took. */
async function discover({ backendDelay, symbols, used, unavoidable }: Workload) {
  const chains = await startChains({ latency: backendDelay });
  const firmware = { version: [2, 12, 1] as [number, number, number], isBitcoinOnly: false };
  let factor = 0;
  await withDevice(
    { firmware },
    async ({ connect }) => {
      for (const [coin, path] of used) {
        const info = await connect.getAccountInfo({ coin, path, details: 'tokenBalances' });
        if (!info.success) throw new Error(info.error.message);
        const { addresses, descriptor } = info.payload;
        chains.chain(coin).fund(addresses?.unused[0]?.address ?? descriptor, 1_000_000);
      }
      for (const coin of symbols) await connect.blockchainDisconnect({ coin });
      SlowTransport.busy = 0;
      const start = performance.now();
      const coins = symbols.map((symbol) => ({ symbol }));
      const answer = await connect.discoverAccounts({ coins });
      const time = performance.now() - start;
      if (!answer.success || answer.payload.nonempty !== used.length || answer.payload.failed)
        throw new Error(`Not all accounts were found: ${JSON.stringify(answer)}`);
      factor = time / unavoidable(SlowTransport.busy);
    },
    SlowTransport,
  );
  await chains.close();
  return factor;
}

const measure = (workload: Workload) =>
  compareWithLimit(
    workload.name,
    () => discover(workload),
    workload.goal,
    'x the unavoidable time',
  );

await measure({
  name: '22 kinds of accounts, a slow device',
  backendDelay: 100,
  symbols: ['btc', 'ltc', 'eth', 'bsc', 'arb', 'etc', 'doge', 'zec', 'bch'],
  used: [
    ['btc', "m/84'/0'/0'"],
    ['btc', "m/84'/0'/1'"],
    ['btc', "m/86'/0'/0'"],
    ['eth', "m/44'/60'/0'/0/0"],
  ],
  goal: 1.05,
  unavoidable: (deviceBusy) => deviceBusy + 100,
});

const CHAIN = 8;
await measure({
  name: `${CHAIN} accounts of one kind, slow backends`,
  backendDelay: 300,
  symbols: ['btc', 'ltc', 'eth', 'bsc'],
  used: Array.from({ length: CHAIN }, (_, index) => ['btc', `m/84'/0'/${index}'`]),
  goal: 1.25,
  // The first two are named before any is known to be used; then the device is ahead of the backend.
  unavoidable: () => 2 * DEVICE_DELAY + (CHAIN + 1) * 300,
});
