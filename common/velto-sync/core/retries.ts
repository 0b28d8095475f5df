// A wallet without space on the relay hears of no other phone. That phone may write the first label any
// time, and the quota manager may come back: so it is asked again, less and less often.
import type { StaticSessionId } from '@velto-common/wallet-types';
import type { EnsureArguments, EnsureWalletVeltoSyncOn } from '../service';

const FIRST_PAUSE = 5000;
const LONGEST_PAUSE = 300_000;
/** Later the device may be locked, and nobody is asked for a PIN out of the blue. */
const LONGEST_PAUSE_WITH_DEVICE = 40_000;

export function createWalletRetries({
  ensureWalletVeltoSyncOn,
  getIsWanted,
  getIsOnRelay,
  getIsDeviceNeeded,
}: {
  ensureWalletVeltoSyncOn: EnsureWalletVeltoSyncOn;
  getIsWanted: (wallet: StaticSessionId) => boolean;
  getIsOnRelay: (wallet: StaticSessionId) => boolean;
  getIsDeviceNeeded: (wallet: StaticSessionId) => boolean;
}) {
  const timers = new Map<StaticSessionId, ReturnType<typeof setTimeout>>();
  const stop = (wallet: StaticSessionId) => {
    clearTimeout(timers.get(wallet));
    timers.delete(wallet);
  };

  async function ensure(ensured: EnsureArguments, pause: number) {
    const { deviceStaticSessionId: wallet } = ensured;
    const result = await ensureWalletVeltoSyncOn(ensured);
    stop(wallet);
    const isUnreached = result.success
      ? !getIsOnRelay(wallet)
      : result.error.type === 'QuotaManagerCommunicationFailed';
    const isTooLate = pause > LONGEST_PAUSE_WITH_DEVICE && getIsDeviceNeeded(wallet);
    if (isUnreached && !isTooLate && getIsWanted(wallet)) {
      const again = () => {
        const next = { deviceStaticSessionId: wallet, isWriteMode: false };
        if (getIsWanted(wallet)) ensure(next, Math.min(2 * pause, LONGEST_PAUSE));
      };
      timers.set(wallet, setTimeout(again, pause));
    }
    return result;
  }

  return {
    ensureWalletVeltoSyncOn: (ensured: EnsureArguments) => ensure(ensured, FIRST_PAUSE),
    stopAll: () => [...timers.keys()].forEach(stop),
  };
}
