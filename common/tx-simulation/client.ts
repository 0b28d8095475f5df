import type Blockaid from '@blockaid/client';
import { settings } from '@korvel/settings';

/** The library would ask three times and wait a minute each time, with the user before the screen. */
const PATIENCE = { timeout: 8000, maxRetries: 0 };

let client: Promise<Blockaid> | undefined;

async function createClient(): Promise<Blockaid> {
  const { Blockaid: Client } = await import('@blockaid/client');
  return new Client({
    baseURL: `${settings.dataHostUrl}/dynamic/blockaid/`,
    // The proxy has the real one.
    apiKey: '-',
    fetch: (...request) => fetch(...request),
    ...PATIENCE,
  });
}

/** The one client of the scan service. */
export function getBlockaidClient(): Promise<Blockaid> {
  client ??= createClient().catch((error) => {
    client = undefined;
    throw error;
  });
  return client;
}
