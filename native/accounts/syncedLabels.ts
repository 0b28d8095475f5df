// The labels that are synced between a user's phones. Nothing syncs them yet, so there are none: the
// room that does takes these two selectors' place.
import type { RootState } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export const selectIsLabellingAllowed = (_state: RootState): boolean => false;

export const selectVeltoSyncAccountLabel = (
  _state: RootState,
  _walletDescriptor: string,
  _accountDescriptor: string,
  _networkSymbol: NetworkSymbol,
): string | null => null;

export const selectVeltoSyncWalletLabel = (
  _state: RootState,
  _walletDescriptor: string,
): string | null => null;
