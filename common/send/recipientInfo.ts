import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { Account } from '@velto-common/wallet-types';
import { getAccountIdentity } from '@velto-common/wallet-utils';

/** What the network knows of whom the account pays. */
export async function readRecipient(
  descriptor: string,
  account: Account,
  details: 'basic' | 'tokenBalances' = 'basic',
  callId?: string,
) {
  const answer = await getKorvelConnect().getAccountInfo({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
    descriptor,
    details,
    sender: account.networkType === 'ripple' ? account.descriptor : undefined,
    suppressBackupWarning: true,
    callId,
  });
  return answer.success ? { ...answer, payload: answer.payload as LinkAccountInfo } : answer;
}
