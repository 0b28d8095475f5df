// Where the two workers stand. The app sets the address at its start, developers at any time.
import { settings } from '@korvel/settings';

const environments = [
  settings.earnUrl,
  settings.developmentEarnUrl,
  'http://localhost:3001',
] as const;

const createBaseUrl = (initial: string) => {
  let url = initial;
  return {
    get: async () => url,
    set: (next: string) => {
      url = next;
    },
  };
};

export const earnStakingWorkerBaseUrls: readonly string[] = environments.map(
  (url) => `${url}/staking/v1`,
);
export const defaultEarnStakingWorkerBaseUrl = earnStakingWorkerBaseUrls[0] as string;
export const earnStakingWorkerBaseUrl = createBaseUrl(defaultEarnStakingWorkerBaseUrl);

export const earnYieldWorkerBaseUrls: readonly string[] = environments.map((url) => `${url}/yield`);
export const defaultEarnYieldWorkerBaseUrl = earnYieldWorkerBaseUrls[0] as string;
export const earnYieldWorkerBaseUrl = createBaseUrl(defaultEarnYieldWorkerBaseUrl);
