import type { LinkAccountInfo, LinkTransaction } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { scheduleAction } from '@korvel/utils';
import type { Account } from '@velto-common/wallet-types';
import { getAccountIdentity, getUtxoOutpoint, hasTakenPlaceOf } from '@velto-common/wallet-utils';
import type { UnsettledSigning } from '../signing';
import { getSpentCoins } from './conflicts';

/** Milliseconds. The user waits for it, and a silent server is an answer of its own. */
const PATIENCE = 10_000;

/** `overtaken`: another payment has taken its coins or its number. `unknown`: nobody can be asked. */
export type Fate = 'there' | 'overtaken' | 'absent' | 'unknown';

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** The ledgers count an account's payments, and take each number once. */
function isCounted(nonce: number, { misc }: LinkAccountInfo, { networkType }: Account): boolean {
  if (networkType === 'ripple') return Number(misc?.sequence ?? 0) > nonce;
  return networkType === 'stellar' && Number(misc?.stellarSequence ?? 0) >= nonce;
}

function isOvertaken(signing: UnsettledSigning, info: LinkAccountInfo, account: Account): boolean {
  const { what, signed } = signing;
  const nonce = what.kind === 'transaction' && what.nonce ? Number(what.nonce) : undefined;
  if (nonce !== undefined && isCounted(nonce, info, account)) return true;
  const coins = getSpentCoins(signing);
  // Spent, and not by the payment itself: another one was made with them.
  const there = new Set(account.utxo?.map(getUtxoOutpoint));
  if (coins.some((coin) => !there.has(coin))) return true;
  const isEvm = account.networkType === 'ethereum';
  const payment = {
    txid: signed.txid,
    nonce: isEvm ? nonce : undefined,
    coins,
  };
  const { descriptor } = account;
  return (info.history.transactions ?? []).some((mined) =>
    hasTakenPlaceOf({ ...mined, descriptor }, payment),
  );
}

async function ask(account: Account, signing: UnsettledSigning): Promise<Fate> {
  const connect = getKorvelConnect();
  const { descriptor, symbol, networkType } = account;
  const { txid } = signing.signed;
  const server = { coin: asCoinSymbol(symbol), identity: getAccountIdentity(account) };
  const found = await connect.blockchainGetTransactions({ ...server, txs: [txid], descriptor });
  const [transaction] = found.success ? (found.payload as LinkTransaction[]) : [];
  // Servers of the XRP Ledger also know what they have turned down: a ledger alone proves it taken.
  const isTaken = networkType !== 'ripple' || !!transaction?.blockHeight;
  if (transaction && isTaken) return 'there';
  // Not every server finds a payment by its name, and an error may have any cause.
  const answer = await connect.getAccountInfo({
    ...server,
    descriptor,
    details: 'txs',
    suppressBackupWarning: true,
  });
  if (!answer.success) return 'unknown';
  const info = answer.payload as LinkAccountInfo;
  const isListed = info.history.transactions?.some(
    (one) => isSame(one.txid, txid) && (isTaken || !!one.blockHeight),
  );
  if (isListed) return 'there';
  return isOvertaken(signing, info, account) ? 'overtaken' : 'absent';
}

/** What has become of a payment that a server has had. */
export const readFate = (account: Account, signing: UnsettledSigning): Promise<Fate> =>
  scheduleAction(() => ask(account, signing), { timeout: PATIENCE }).catch(() => 'unknown');
