import type { FinalTransaction, FormState } from '@velto-common/wallet-types';
import type { AddressValidator, NetworkSymbol } from '@velto-networks/core';

/**
 * A recipient that must not reach a signature: a name, half an address, or one that the form doesn't
 * hold, so that the user never saw it.
 */
export function findWrongRecipient(
  transaction: FinalTransaction,
  { outputs }: FormState,
  symbol: NetworkSymbol,
  { isAddressValid }: AddressValidator,
): string | undefined {
  const typed = new Set(outputs.map(({ address, resolvedAddress }) => resolvedAddress || address));
  return transaction.outputs
    .flatMap(({ address }) => address ?? [])
    .find((address) => !isAddressValid(address, symbol) || !typed.has(address));
}
