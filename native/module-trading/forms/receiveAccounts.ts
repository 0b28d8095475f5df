import type { TradingReceiveAccount } from '@velto-common/trading';
import { isAccountBasedNetwork } from '@velto-common/wallet-config';

/** Accounts with many addresses need one of them. */
export const isFullySelectedReceiveAccount = (
  selection: TradingReceiveAccount | undefined,
): boolean =>
  !!selection && (isAccountBasedNetwork(selection.account.symbol) || !!selection.address);

export function getReceiveAccountAddressText(
  selection: TradingReceiveAccount | undefined,
): string | undefined {
  if (!selection) return undefined;
  const { account, address } = selection;
  return isAccountBasedNetwork(account.symbol) ? account.descriptor : address?.address;
}
