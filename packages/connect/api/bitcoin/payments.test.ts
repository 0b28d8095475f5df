// Payments on their whole way: coins on a simulated chain, composed, signed on a simulated device,
// checked, broadcast, and heard of by whoever gets them.
import { BlockchainLink, KestrixWorker } from '@korvel/blockchain-link';
import { kestrixUtils } from '@korvel/blockchain-link/utils';
import {
  type AccountAddresses,
  type LinkNotification,
  MESSAGES,
} from '@korvel/blockchain-link-types';
import { createKestrix } from '@velto-simulators/kestrix';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { ConnectApi } from '../../core/apiObject';
import { getBitcoinNetworkOrThrow } from '../../data/coinInfo';
import { withDevice } from '../../testing';
import { getPreviousTxids } from '../common/transactionIds';

vi.stubGlobal('WebSocket', WebSocket);
const kestrix = createKestrix();
let loopback: Loopback;
const links: BlockchainLink[] = [];
beforeAll(async () => {
  loopback = await startLoopback();
  loopback.mount('/kestrix', kestrix);
});
afterAll(async () => {
  for (const link of links) link.dispose();
  await loopback.close();
});

function connectTo(symbol: string): BlockchainLink {
  const server = [`${loopback.socketUrl}/kestrix/${symbol}`];
  const link = new BlockchainLink({ name: symbol, worker: KestrixWorker, server, timeout: 5000 });
  links.push(link);
  return link;
}

function payloadOf<T>(
  answer: { success: true; payload: T } | { success: false; error: unknown },
): T {
  if (!answer.success) throw new Error(JSON.stringify(answer.error));
  return answer.payload;
}

/** An account of the device as the indexer knows it. */
async function openAccount(connect: ConnectApi, link: BlockchainLink, coin: string, path: string) {
  const { xpub, xpubSegwit } = payloadOf(await connect.getPublicKey({ path, coin }));
  const descriptor = xpubSegwit ?? xpub;
  const read = async () => {
    const { addresses } = await link.sendMessage({
      type: MESSAGES.GET_ACCOUNT_INFO,
      payload: { descriptor, details: 'txs' },
    });
    const utxo = await link.sendMessage({ type: MESSAGES.GET_ACCOUNT_UTXO, payload: descriptor });
    return { coin, path, utxo, addresses: addresses as AccountAddresses };
  };
  return { read };
}

const getHexes = (link: BlockchainLink, txids: string[]) =>
  Promise.all(
    txids.map(async (txid) => ({
      txid,
      hex: await link.sendMessage({ type: MESSAGES.GET_TRANSACTION_HEX, payload: txid }),
    })),
  );

describe.each([
  ['btc', "m/44'/0'/0'", "m/84'/0'/1'"],
  ['btc', "m/49'/0'/0'", "m/44'/0'/1'"],
  ['btc', "m/84'/0'/0'", "m/86'/0'/1'"],
  ['btc', "m/86'/0'/0'", "m/49'/0'/1'"],
  ['ltc', "m/84'/2'/0'", "m/49'/2'/1'"],
  ['doge', "m/44'/3'/0'", "m/44'/3'/1'"],
  ['bch', "m/44'/145'/0'", "m/44'/145'/1'"],
  ['zec', "m/44'/133'/0'", "m/44'/133'/1'"],
])('on %s, an account at %s', (coin, path, friendPath) => {
  it('pays at every fee level, and its receiver hears of it', () =>
    withDevice({}, async ({ connect }) => {
      const link = connectTo(coin);
      const chain = kestrix.chain(coin);
      const unit = coin === 'doge' ? 10_000_000_000 : 1_000_000;
      const account = await openAccount(connect, link, coin, path);
      const friend = await openAccount(connect, link, coin, friendPath);
      const [first, , third] = (await account.read()).addresses.unused;
      chain.fund(first!.address, 5 * unit);
      chain.fund(third!.address, 7 * unit);
      chain.mine();

      const { utxo, addresses } = await account.read();
      const recipient = (await friend.read()).addresses.unused[3]!.address;
      const { defaultFees } = getBitcoinNetworkOrThrow(coin);
      const composed = payloadOf(
        await connect.composeTransaction({
          coin,
          path,
          utxo,
          changeAddress: addresses.change[0]!,
          outputs: [{ type: 'payment', address: recipient, amount: String(8 * unit) }],
          feeLevels: defaultFees,
          sequence: 0xfffffffd,
        }),
      );
      expect(composed.map(({ type }) => type)).toEqual(defaultFees.map(() => 'final'));

      const heard = new Promise<LinkNotification['payload']>((resolve) => {
        link.once('notification', resolve);
      });
      await link.sendMessage({
        type: MESSAGES.SUBSCRIBE,
        payload: { type: 'addresses', addresses: [recipient] },
      });
      let txid = '';
      for (const level of composed) {
        if (level.type !== 'final') throw new Error(level.type);
        const { inputs, outputs } = level;
        const transactions = await getHexes(link, getPreviousTxids(inputs, coin));
        const signed = payloadOf(
          await connect.signTransaction({
            coin,
            inputs,
            outputs,
            account: { addresses, transactions },
            branchId: coin === 'zec' ? 0xc8e71055 : undefined,
          }),
        );
        const { signedTransaction, serializedTx = '' } = signed;
        expect(signedTransaction).toMatchObject({ txid: signed.txid, fees: level.fee });
        expect(signedTransaction!.vsize).toBeLessThanOrEqual(level.bytes);
        expect(signedTransaction!.vsize).toBeGreaterThan(level.bytes - 5);
        if (txid) continue;
        txid = await link.sendMessage({
          type: MESSAGES.PUSH_TRANSACTION,
          payload: { hex: serializedTx },
        });
        expect(txid).toBe(signed.txid);
        // What the app shows until the indexer knows the transaction is what the indexer then says.
        const told = await link.sendMessage({
          type: MESSAGES.GET_TRANSACTION,
          payload: { txid, descriptor: '' },
        });
        const pending = kestrixUtils.transformTransaction(signedTransaction!, addresses);
        expect(pending).toMatchObject({ type: 'sent', amount: String(8 * unit), fee: told.fee });
        expect(pending.details.vin.map(({ addresses: own }) => own)).toEqual(
          told.details.vin.map(({ addresses: own }) => own),
        );
      }
      expect(await heard).toMatchObject({
        descriptor: recipient,
        tx: { txid, type: 'recv', amount: String(8 * unit) },
      });
    }));
});
