import type { LinkAddress } from '@korvel/blockchain-link-types';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';

/** Wallets stop to look behind so many unused addresses. */
const GAP_LIMIT = 20;

const placeOf = ({ path }: LinkAddress) => Number(path.split('/').at(-1));

type Evidence = { utxo: Account['utxo']; transactions: readonly AccountTransaction[] };

/** The places on the change chain that the account's own payments and coins name, the newest first. */
function* findNamedPlaces(
  changeAddresses: readonly LinkAddress[],
  { utxo = [], transactions }: Evidence,
): Generator<number> {
  const places = new Map(changeAddresses.map((one) => [one.address, placeOf(one)]));
  // A stranger may pay to any address, also to one that no wallet would look at.
  const gifts = new Set<string>();
  for (const { type, txid, details } of transactions) {
    if (type === 'recv') gifts.add(txid);
    else
      for (const { addresses } of [...details.vout, ...details.vin])
        for (const address of addresses ?? []) yield places.get(address) ?? -1;
  }
  for (const { txid, address } of utxo) if (!gifts.has(txid)) yield places.get(address) ?? -1;
}

/**
 * Where the change of a new transaction goes. A server that calls thousands of addresses used would have it
 * sent to where no other wallet finds it, so it stays near those that the account is known to have used.
 */
export function getUnusedChangeAddress(
  changeAddresses: readonly LinkAddress[],
  evidence?: Evidence,
): LinkAddress | undefined {
  const next = changeAddresses.find(({ transfers }) => !transfers);
  const least = (next ? placeOf(next) : changeAddresses.length) - GAP_LIMIT;
  if (!evidence || least < 0) return next;
  let last = -1;
  for (const place of findNamedPlaces(changeAddresses, evidence)) {
    if (next && place >= least) return next;
    last = Math.max(last, place);
  }
  return changeAddresses.find((one) => placeOf(one) === last + 1);
}
