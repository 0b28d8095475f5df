import { afterAll, beforeAll, expect, it } from 'vitest';
import type { ConnectResponse } from '../../core/messages';
import { startChains, startConnect, type TestConnect } from '../../testing';

let chains: Awaited<ReturnType<typeof startChains>>;
let test: TestConnect;
beforeAll(async () => {
  chains = await startChains();
  test = await startConnect();
});
afterAll(async () => {
  test.connect.dispose();
  await chains.close();
});

function payloadOf<T>(answer: ConnectResponse<T>): T {
  if (!answer.success) throw new Error(answer.error.message);
  return answer.payload;
}

it('smoke', async () => {
  console.log(await test.connect.blockchainGetInfo({ coin: 'btc' }));
  console.log(await test.connect.blockchainSubscribe({ coin: 'btc' }));
  console.log(await test.connect.blockchainEstimateFee({ coin: 'btc', request: {feeLevels:'smart'} }));
});
