// The labels that are synced between a user's phones. Nothing syncs them yet, so there are none: the
// room that does takes these selectors' place.
import type { RootState } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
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

export const selectVeltoSyncOutputLabel = (
  _state: RootState,
  _txId: string,
  _outputIndex: number,
  _deviceStaticSessionId: StaticSessionId,
): string | null => null;
