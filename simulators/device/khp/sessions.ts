/*
 * Opens the wallet for a session from a passphrase that the host sends or the user types, once the
 * device is unlocked.
 */
import type { Handlers } from '../call';
import { ensure, Failure } from '../failure';

export const sessions: Handlers = {
  async KhpCreateNewSession(call, { passphrase, on_device = false, derive_cardano = false }) {
    const { device, session, state } = call;
    if (!device.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    // Exactly one of the two must be given; an empty passphrase counts as given.
    ensure(on_device === (passphrase === undefined), 'Either a passphrase or entry on the device');
    ensure(state.hasPassphrase || !passphrase, 'Passphrase is not turned on');
    await call.unlock();
    // With the always-on-device setting, a passphrase from the host is ignored.
    const isTypedHere = state.hasPassphrase && (on_device || state.isPassphraseAlwaysOnDevice);
    const chosen = isTypedHere
      ? await device.typePassphrase(call)
      : await device.acceptPassphrase(call, passphrase ?? '');
    session.wallet = device.openWallet(chosen);
    session.hasCardano = derive_cardano;
    return call.success('New session created');
  },
};
