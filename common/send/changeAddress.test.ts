// Servers that call addresses used which nobody has used would have the change sent to where no other wallet
// looks for money.
import type { KestrixAccount } from '@korvel/blockchain-link/testing';
import type { LinkAddress } from '@korvel/blockchain-link-types';
import { asCoinSymbol, KorvelConnect } from '@korvel/connect';
import { deriveAddress } from '@korvel/network-cardano-coin-selection';
import { createAddressCache, networks } from '@korvel/utxo';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { getNetwork } from '@velto-common/wallet-config';
import type { FinalTransaction } from '@velto-common/wallet-types';
import { createForm } from '@velto-common/wallet-utils/testing';
import { createBlockfrost } from '@velto-simulators/blockfrost';
import { createElectrum } from '@velto-simulators/electrum';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { composeSendFormTransactionFeeLevelsThunk } from './composeFeeLevels';
import { createFeeInfo, startWallet } from './testing';

const MINE = {
  btc: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  ada: 'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv',
};
const FRIEND = {
  btc: 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4',
  ada: 'addr1z8phkx6acpnf78fuvxn0mkew3l0fd058hzquvz7w36x4gten0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgs9yc0hh',
};

let wallet: Awaited<ReturnType<typeof startWallet>>;
let loopback: Loopback;
beforeAll(async () => {
  wallet = await startWallet(['btc', 'ada']);
  loopback = await startLoopback();
  wallet.ledgers.chain('btc').fund(MINE.btc, 5_000_000);
  wallet.ledgers.chain('ada').fund(MINE.ada, 50e6);
  for (const symbol of ['btc', 'ada']) wallet.ledgers.chain(symbol).mine();
  await wallet.findAccounts();
});
afterAll(async () => {
  await wallet.close();
  await loopback.close();
});

/** All that stands before the next address is called used. */
const claim = (used: number, derive: (index: number) => LinkAddress) =>
  Array.from({ length: used + 20 }, (_, index) => ({
    ...derive(index),
    transfers: index < used ? 1 : 0,
  }));

async function lieAsIndexer() {
  const { descriptor } = wallet.account('btc');
  const chain = createAddressCache(networks.bitcoin)(descriptor, 'change');
  const change = claim(3000, (index) => ({ ...chain.getFirst(3020)[index]!, transfers: 0 }));
  wallet.chains.chain('btc').will('getAccountInfo', (honest: KestrixAccount) => ({
    ...honest,
    tokens: [
      ...(honest.tokens ?? []).filter(({ path }) => !path?.includes("0'/1/")),
      ...change.map((one) => ({ ...one, type: 'XPUBAddress', name: one.address })),
    ],
  }));
}

async function lieAsElectrum() {
  const electrum = createElectrum({ chains: wallet.ledgers });
  loopback.mount('/electrum', electrum);
  const [entry] = wallet.ledgers.bitcoin('btc').ledger.entries.values();
  const known = [{ tx_hash: entry!.txid, height: entry!.height }];
  // The receiving addresses are asked for first, then those of the change.
  let asked = 0;
  electrum.will('blockchain.scripthash.get_history', (honest: unknown[]) =>
    honest.length || ++asked <= 45 || asked > 160 ? honest : known,
  );
  const url = [`${loopback.socketUrl}/electrum/btc`];
  const blockchainLink = { type: 'electrum', url } as const;
  await KorvelConnect.blockchainSetCustomBackend({ coin: asCoinSymbol('btc'), blockchainLink });
}

async function lieOnCardano() {
  const blockfrost = createBlockfrost({ chains: wallet.ledgers });
  loopback.mount('/blockfrost', blockfrost);
  const { descriptor } = wallet.account('ada');
  const change = claim(120, (index) => ({
    address: deriveAddress(descriptor, 'change', index),
    path: `m/1852'/1815'/i'/1/${index}`,
    transfers: 0,
  }));
  blockfrost.will('GET_ACCOUNT_INFO', (honest: { addresses?: object }) => ({
    ...honest,
    ...(honest.addresses && { addresses: { ...honest.addresses, change } }),
  }));
  const url = [`${loopback.socketUrl}/blockfrost/ada`];
  const blockchainLink = { type: 'blockfrost', url } as const;
  await KorvelConnect.blockchainSetCustomBackend({ coin: asCoinSymbol('ada'), blockchainLink });
}

it.each([
  ['an indexer', 'btc', lieAsIndexer],
  ['a Cardano server', 'ada', lieOnCardano],
  ['an Electrum server', 'btc', lieAsElectrum],
] as const)('keeps the change where others find it, whatever %s says', async (_, symbol, lie) => {
  await lie();
  const { key: accountKey } = wallet.account(symbol);
  await wallet.dispatch(fetchAndUpdateAccountThunk({ accountKey })).unwrap();
  const account = wallet.account(symbol);
  const next = account.addresses?.change.findIndex(({ transfers }) => !transfers);
  expect(next).toBeGreaterThan(20);
  const formState = createForm([
    { address: FRIEND[symbol], amount: symbol === 'btc' ? '0.001' : '5' },
  ]);
  const composeContext = { account, network: getNetwork(symbol), feeInfo: createFeeInfo() };
  const composed = await wallet
    .dispatch(composeSendFormTransactionFeeLevelsThunk({ formState, composeContext }))
    .unwrap();
  const { outputs } = composed.normal as FinalTransaction;
  const paths = outputs.map(({ address_n, addressParameters }) =>
    address_n ? address_n.slice(3).join('/') : String(addressParameters?.path).slice(-3),
  );
  expect(paths).toContain('1/0');
});
