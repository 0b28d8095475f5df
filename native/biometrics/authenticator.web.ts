// A browser tells an app nothing of its user's fingers: the simulators pretend a reader.
import { settings } from '@korvel/settings';
import type { Authenticator } from './authenticatorTypes';

async function askReader<T>(path: string, otherwise: T): Promise<T> {
  try {
    const response = await fetch(`${settings.fingerprintUrl}${path}`);
    return response.ok ? await response.json() : otherwise;
  } catch {
    return otherwise;
  }
}

export const authenticator: Authenticator = {
  isReady: async () => (await askReader('/state', { isReady: false })).isReady,
  isPhoneLocked: async () => true,
  ask: async () => (await askReader('/ask', { outcome: 'unavailable' } as const)).outcome,
  dialogTime: 0,
};
