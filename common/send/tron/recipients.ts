import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { Account, KorvelDevice } from '@velto-common/wallet-types';
import { getAccountIdentity, substituteBip43Path } from '@velto-common/wallet-utils';
import type { Network } from '@velto-networks/core';
import { getDeviceSelector } from '../commands';

/** Whether the payment opens the recipient's account, which costs extra. Nobody answers: it doesn't. */
export async function isNewTronAccount(
  recipientDescriptor: string | undefined,
  account: Account,
): Promise<boolean> {
  if (!recipientDescriptor) return false;
  const answer = await getKorvelConnect().getAccountInfo({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
    descriptor: recipientDescriptor,
  });
  if (!answer.success) return false;
  const { empty, misc } = answer.payload;
  // Every account that is open has some bandwidth for free.
  return empty || !misc?.tronResources?.totalFreeBandwidth;
}

/** An address of the wallet that nobody has used yet, to estimate what paying a new account costs. */
export async function deriveTronColdRecipient({
  account,
  network,
  accounts,
  device,
}: {
  account: Account;
  network: Network;
  accounts: readonly Account[];
  device?: KorvelDevice;
}): Promise<string | undefined> {
  if (account.networkType !== 'tron') return undefined;
  const siblings = accounts.filter(
    ({ deviceState, symbol, accountType }) =>
      deviceState === account.deviceState &&
      symbol === account.symbol &&
      accountType === account.accountType,
  );
  const [unused] = siblings
    .filter(({ empty, failed }) => empty && !failed)
    .sort((a, b) => b.index - a.index);
  if (unused) return unused.descriptor;
  if (!device) return undefined;
  const nextIndex = Math.max(account.index, ...siblings.map(({ index }) => index)) + 1;
  const bip43Path = network.accountTypes[account.accountType]?.bip43Path ?? network.bip43Path;
  const answer = await getKorvelConnect().tronGetAddress({
    device: getDeviceSelector(device),
    path: substituteBip43Path(bip43Path, nextIndex),
    showOnKorvel: false,
  });
  return answer.success ? answer.payload.address : undefined;
}
