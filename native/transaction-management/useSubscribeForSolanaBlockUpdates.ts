import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { Account } from '@velto-common/wallet-types';
import { useEffect } from 'react';

/** Solana's payments name a recent block, and blocks come every few hundred milliseconds. */
export function useSubscribeForSolanaBlockUpdates(account: Account | null | undefined): void {
  useEffect(() => {
    if (account?.networkType !== 'solana') return;
    const blocks = { coin: asCoinSymbol(account.symbol), blocks: true };
    getKorvelConnect().blockchainSubscribe(blocks);
    return () => {
      getKorvelConnect().blockchainUnsubscribe(blocks);
    };
  }, [account]);
}
