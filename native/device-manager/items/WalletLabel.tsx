/*
 * Finds the text that names a wallet. WalletName works out the kind of wallet as a fallback and
 * hands it to WalletLabel, which prefers the synced label where there is one and labelling is
 * allowed.
 */
import { parseStaticSessionId } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice, StaticSessionId } from '@velto-common/wallet-types';
import { selectIsLabellingAllowed, selectVeltoSyncWalletLabel } from '@velto-native/accounts';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';
import { selectPassphraseWalletNumber } from '../wallets';

type Props = { deviceStaticSessionId?: StaticSessionId; fallbackLabel: ReactNode };

export function WalletLabel({ deviceStaticSessionId, fallbackLabel }: Props) {
  // Labels are looked up by the wallet descriptor, which is only a part of the static session id,
  // so the id is parsed first.
  const label = useSelector((state) =>
    deviceStaticSessionId && selectIsLabellingAllowed(state)
      ? selectVeltoSyncWalletLabel(
          state,
          parseStaticSessionId(deviceStaticSessionId).walletDescriptor,
        )
      : null,
  );
  return label ?? fallbackLabel;
}

/** The user's own name for a wallet, or what kind it is. */
export function WalletName({ device }: { device: KorvelDevice }) {
  // The standard wallet is left out of the count: if it has number 1, the passphrase wallet with
  // number 3 is called number 2.
  const number = useSelector((state) => selectPassphraseWalletNumber(state, device));
  const kind = device.useEmptyPassphrase ? (
    <Translation id="deviceManager.wallet.standard" />
  ) : (
    <Translation id="deviceManager.wallet.passphrase" values={{ number }} />
  );
  return <WalletLabel deviceStaticSessionId={device.state?.staticSessionId} fallbackLabel={kind} />;
}
