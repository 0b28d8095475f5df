/*
 * Evens out the notification types into one set of fields, for the rows and for loading token
 * metadata. The second function builds on the first, so both agree on what counts as a payment's
 * token.
 */
import type { TransactionNotification } from '@velto-common/toast-notifications';
import { asNetworkSymbol } from '@velto-common/wallet-config';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';

/** What a row tells of a payment. */
export function getTxNotificationFields(notification: TransactionNotification) {
  const { type, descriptor, symbol, txid } = notification;
  // Not every type in the union has an amount or a token, so the in check is needed before reading
  // them.
  const amount = 'amount' in notification ? notification.amount : undefined;
  const token = 'token' in notification ? notification.token : undefined;
  // Missing values leave their keys out altogether. The amount is compared with undefined, so an
  // amount of '0' is kept.
  return {
    type,
    descriptor,
    symbol: asNetworkSymbol(symbol),
    txid,
    ...(amount !== undefined && { amount }),
    ...(token && { token }),
  };
}

/** So that tokens have their names even where no account knows them yet. */
export const notificationsToTokenMetadataSources = (
  notifications: readonly TransactionNotification[],
): TokenMetadataSource[] =>
  notifications.map((notification) => {
    const { symbol, token } = getTxNotificationFields(notification);
    // Gives one source per notification, with an empty token list for payments in the network's
    // own coin. The contract is converted by toTokenAddress, while the row passes it on
    // unconverted.
    return {
      networkSymbol: symbol,
      tokens: token?.contract ? [{ ...token, contract: toTokenAddress(token.contract) }] : [],
    };
  });
