import { hexToBytes, utf8ToBytes } from '@korvel/utils';
import { addressToScript, Transaction, type TransactionOutput } from '@korvel/utxo';
import { sha256 } from '@noble/hashes/sha2.js';
import { hoursAgo } from '../chain';
import type { Ledger } from './ledger';

type Account = { receive: string; change: string };

const HOURS = 365 * 24;
const DAY = 24;
const RECEIVED = 30_000n;
const SENT = 25_000n;
const FEE = 500n;

/**
 * The account gets a year of payments, in and out by turns, that leave it with few coins. Nobody signs them: tens of
 * thousands would take minutes, and nobody checks what is long past.
 */
export function addPastPayments(ledger: Ledger, own: Account, count: number): void {
  const { network } = ledger.coin;
  const toScript = (address: string) => addressToScript(address, network);
  const strangers = sha256(utf8ToBytes('strangers'));
  const stranger = { script: Uint8Array.of(0, 20, ...strangers.slice(0, 20)) };
  const [receive, change] = [own.receive, own.change].map(toScript) as [Uint8Array, Uint8Array];

  type Coin = { txid: string; vout: number };
  const pay = (coins: Coin[], outs: TransactionOutput[]): string => {
    const ins = coins.map(({ txid, vout }) => ({
      hash: hexToBytes(txid).reverse(),
      index: vout,
      script: new Uint8Array(),
      sequence: 0xfffffffd,
      witness: [],
    }));
    return ledger.add(new Transaction({ version: 2, locktime: 0, ins, outs }, network)).txid;
  };

  const pairs = Math.ceil(count / 2);
  const source = ledger.add(
    new Transaction(
      {
        version: 2,
        locktime: 0,
        ins: [
          {
            hash: strangers,
            index: 0xffffffff,
            script: strangers,
            sequence: 0xffffffff,
            witness: [],
          },
        ],
        outs: Array.from({ length: pairs }, () => ({ ...stranger, value: RECEIVED + FEE })),
      },
      network,
    ),
  ).txid;

  let rest: Coin | undefined;
  let saved = 0n;
  let paid = 0;
  for (let hours = HOURS; hours > 0; hours -= DAY)
    hoursAgo(hours, () => {
      for (const end = Math.ceil(pairs * (1 - (hours - DAY) / HOURS)); paid < end; paid++) {
        const received = pay(
          [{ txid: source, vout: paid }],
          [{ script: receive, value: RECEIVED }],
        );
        saved += RECEIVED - SENT - FEE;
        const coins = [{ txid: received, vout: 0 }, ...(rest ? [rest] : [])];
        const outs = [
          { ...stranger, value: SENT },
          { script: change, value: saved },
        ];
        rest = { txid: pay(coins, outs), vout: 1 };
      }
      ledger.mine(1);
    });
}
