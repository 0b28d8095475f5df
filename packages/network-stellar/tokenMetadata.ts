// What the maker knows of Stellar's assets. Anybody can issue one under any code.
import { isCodesignBuild } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import { arrayChunk, countBytesInString, resolveAfter } from '@korvel/utils';
import { getAssetContractId, parseClassicAssetContract, type StellarClassicAsset } from './assets';
import { STELLAR_TEXT_MEMO_MAX_BYTES } from './limits';

/** By the key of a classic asset or the id of a contract. */
export type StellarTokenMetadata = Record<
  string,
  { name?: string; home_domain?: string; rating?: number }
>;

export async function getStellarTokenMetadata(): Promise<StellarTokenMetadata> {
  const channel = isCodesignBuild() ? 'stable' : 'develop';
  const response = await fetch(
    `${settings.dataHostUrl}/velto/definitions/${channel}/stellar.advanced.coin.definitions.v1.json`,
  );
  if (!response.ok) throw new Error(`Failed to fetch token metadata: ${response.statusText}`);
  return response.json();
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
