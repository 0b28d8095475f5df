import type { NetworkSymbol } from '@velto-networks/core';
import type { NameDependencies } from './types';

/** ENS answers forward and reverse questions through this one contract. */
const UNIVERSAL_RESOLVER = '0xeeeeeeee14d718c2b47d9923deab1335e144eeee';
const NOBODY = '0x0000000000000000000000000000000000000000';

export const ONCHAIN_CALL_TIMEOUT_MS = 10_000;

export type Hex = `0x${string}`;
export const asHex = (text: string): Hex => text as Hex;

export type CallEnsUniversalResolver = (
  coin: NetworkSymbol,
  data: Hex,
  identity?: string,
) => Promise<Hex>;

export const createCallEnsUniversalResolver =
  ({ getKorvelConnect }: NameDependencies): CallEnsUniversalResolver =>
  async (coin, data, identity) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(
        () => reject(new Error('Name resolution timed out')),
        ONCHAIN_CALL_TIMEOUT_MS,
      );
    });
    try {
      const call = getKorvelConnect().blockchainEvmRpcCall({
        coin,
        identity,
        from: NOBODY,
        to: UNIVERSAL_RESOLVER,
        data,
      });
      const answer = await Promise.race([call, timeout]);
      if (!answer.success) throw new Error(answer.error.message);
      return asHex(answer.payload.data);
    } finally {
      clearTimeout(timer);
    }
  };
