import { err } from '@korvel/utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { afterEach, expect, it, vi } from 'vitest';
import { QuotaManagerCommunicationFailed } from './errors';
import { createWalletRetries } from './retries';

afterEach(() => void vi.useRealTimers());

it.each([
  ['ever less often', false, 17],
  ['for a minute, if the device has to take part', true, 5],
])('asks a silent server again %s', async (_, isDeviceNeeded, tries) => {
  vi.useFakeTimers();
  const failure = QuotaManagerCommunicationFailed({ type: 'FetchError', message: 'silent' });
  const ensure = vi.fn(async () => err(failure));
  const { ensureWalletVeltoSyncOn } = createWalletRetries({
    ensureWalletVeltoSyncOn: ensure,
    getIsWanted: () => true,
    getIsOnRelay: () => false,
    getIsDeviceNeeded: () => isDeviceNeeded,
  });
  const deviceStaticSessionId = 'wallet@device:1' as StaticSessionId;
  await ensureWalletVeltoSyncOn({ deviceStaticSessionId, isWriteMode: false });
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(ensure).toHaveBeenCalledTimes(tries);
});
