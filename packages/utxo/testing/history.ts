import { bytesToHex } from '@korvel/utils';
import { seededRandom } from '@korvel/utils/testing';
import type { RawTransaction } from '../history';
import { networks } from '../networks';
import { p2pkhScript, witnessScript } from '../scripts';
import { reversedBytes, Transaction } from '../transactions';

/** A made-up life of an account: it receives, spends with change, and is never overdrawn. */
export function inventHistory(count: number, seed = 1) {
  const random = seededRandom(seed);
  const randomBytes = (length: number) =>
    Uint8Array.from({ length }, () => Math.floor(random() * 256));
  const own = Array.from({ length: 200 }, () => witnessScript(0, randomBytes(20)));
  const ownScript = () => own[Math.floor(random() * own.length)]!;
  const coins: { hash: Uint8Array; index: number; value: bigint }[] = [];
  const transactions: RawTransaction[] = [];
  let balance = 0n;
  while (transactions.length < count) {
    const isSpending = coins.length > 3 && random() < 0.5;
    const spent = isSpending ? coins.splice(0, 1 + Math.floor(random() * 3)) : [];
    const total = spent.reduce((sum, { value }) => sum + value, 0n);
    const outs = isSpending
      ? [
          { value: total / 2n, script: p2pkhScript(randomBytes(20)) },
          { value: total - total / 2n - 200n, script: ownScript() },
        ]
      : [
          { value: BigInt(Math.floor(random() * 1e9) + 1e6), script: ownScript() },
          { value: BigInt(Math.floor(random() * 1e9)), script: p2pkhScript(randomBytes(20)) },
        ];
    const ins = isSpending ? spent : [{ hash: randomBytes(32), index: 1 }];
    const transaction = new Transaction(
      {
        version: 2,
        locktime: 0,
        outs,
        ins: ins.map(({ hash, index }) => ({
          hash,
          index,
          sequence: 0xfffffffd,
          script: new Uint8Array(),
          witness: [randomBytes(71), randomBytes(33)],
        })),
      },
      networks.bitcoin,
    );
    const txid = transaction.getId();
    transactions.push({ txid, hex: transaction.toHex() });
    const ownIndex = isSpending ? 1 : 0;
    coins.push({ hash: reversedBytes(txid), index: ownIndex, value: outs[ownIndex]!.value });
    balance += outs[ownIndex]!.value - total;
  }
  return { transactions, ownScripts: new Set(own.map(bytesToHex)), balance };
}
