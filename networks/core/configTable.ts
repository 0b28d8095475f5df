import type { NetworkModuleParts } from './module';
import { DEFAULT_ACCOUNT_SYNC_INTERVAL, type NetworkConfig, type NetworkSymbol } from './records';

/** The two module parts that a family answers from its table of records. */
export const createConfigParts = <S extends NetworkSymbol>(
  configs: Record<S, NetworkConfig>,
  /** Milliseconds, of networks that don't use the default. */
  syncIntervals: Partial<Record<S, number>> = {},
): Pick<NetworkModuleParts, 'getNetworkConfig' | 'getAccountSyncInterval'> => ({
  getNetworkConfig: (symbol) => configs[symbol as S],
  getAccountSyncInterval: (symbol) => syncIntervals[symbol as S] ?? DEFAULT_ACCOUNT_SYNC_INTERVAL,
});

/** The links of an explorer, from its start page and the folder of each kind of page. */
export const createExplorer = <K extends string>(
  base: string,
  folders: Record<K | 'tx' | 'address', string>,
) => {
  const links = Object.entries<string>(folders).map(([kind, folder]) => [
    kind,
    `${base}/${folder}/`,
  ]);
  return { base, ...Object.fromEntries(links) } as Record<K | 'tx' | 'address' | 'base', string>;
};
