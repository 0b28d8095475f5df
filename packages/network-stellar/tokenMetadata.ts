// What the maker knows of Stellar's assets. Anybody can issue one under any code.
import { isCodesignBuild } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import { arrayChunk, countBytesInString, resolveAfter, scheduleAction } from '@korvel/utils';
import { getAssetContractId, parseClassicAssetContract, type StellarClassicAsset } from './assets';
import { STELLAR_TEXT_MEMO_MAX_BYTES } from './limits';

/** Milliseconds: screens wait for the list, and a host that says nothing is asked again later. */
const PATIENCE = 20_000;

/** By the key of a classic asset or the id of a contract. */
export type StellarTokenMetadata = Record<
  string,
  { name?: string; home_domain?: string; rating?: number }
>;

export function getStellarTokenMetadata(): Promise<StellarTokenMetadata> {
  const channel = isCodesignBuild() ? 'stable' : 'develop';
  const url = `${settings.dataHostUrl}/velto/definitions/${channel}/stellar.advanced.coin.definitions.v1.json`;
  return scheduleAction(
    async (signal) => {
      const response = await fetch(url, { signal });
      if (!response.ok) throw new Error(`Failed to fetch token metadata: ${response.statusText}`);
      return response.json();
    },
    { timeout: PATIENCE },
  );
}

const KEYS_AT_ONCE = 100;

/** The classic assets by the ids of their contracts. Screens stay responsive while it hashes. */
async function createIndex(metadata: StellarTokenMetadata) {
  const index = new Map<string, StellarClassicAsset>();
  for (const keys of arrayChunk(Object.keys(metadata), KEYS_AT_ONCE)) {
    if (index.size) await resolveAfter(0);
    for (const key of keys) {
      const asset = parseClassicAssetContract(key);
      if (asset) index.set(getAssetContractId(asset), asset);
    }
  }
  return index;
}

const indexes = new WeakMap<StellarTokenMetadata, ReturnType<typeof createIndex>>();

/** An id doesn't tell its asset: it is looked up among those that are known. */
export async function resolveClassicAssetFromContractId(
  contractId: string,
  metadata: StellarTokenMetadata,
): Promise<StellarClassicAsset | undefined> {
  const index = indexes.get(metadata) ?? createIndex(metadata);
  indexes.set(metadata, index);
  return (await index).get(contractId);
}

/** As much of the text as a memo holds, in whole characters. */
export function fitStellarMemoText(text: string): string {
  let memo = '';
  for (const character of text.trim()) {
    if (countBytesInString(memo + character) > STELLAR_TEXT_MEMO_MAX_BYTES) break;
    memo += character;
  }
  return memo.trimEnd();
}
