import type {
  FirmwareRelease,
  FirmwareReleaseConfig,
  FirmwareReleaseEntry,
  FirmwareType,
} from '@korvel/connect-data';
import { isCoinSymbol } from './coinInfo';

// What the core fills while it starts, and everyone else only reads.

export type EnabledNetwork = { coin: string };

let coins = new Map<string, EnabledNetwork>();

function accept(into: Map<string, EnabledNetwork>, list: unknown): Map<string, EnabledNetwork> {
  for (const entry of Array.isArray(list) ? list : []) {
    const symbol = (entry as Partial<EnabledNetwork> | null)?.coin;
    const coin = typeof symbol === 'string' ? symbol.toLowerCase() : '';
    if (isCoinSymbol(coin)) into.set(coin, { coin });
  }
  return into;
}

export const enabledCoins = {
  set: (list: unknown): void => {
    coins = accept(new Map(), list);
  },
  add: (list: unknown): void => {
    coins = accept(new Map(coins), list);
  },
  get: (): EnabledNetwork[] => [...coins.values()],
  has: (symbol: string): boolean => coins.has(symbol.toLowerCase()),
};

let releaseConfig: FirmwareReleaseConfig | undefined;
let refreshment: Promise<void> | undefined;

function getReleaseConfig(): FirmwareReleaseConfig {
  if (!releaseConfig) throw new Error('Firmware release config not loaded.');
  return releaseConfig;
}

export const firmwareReleaseStore = {
  init: (config: FirmwareReleaseConfig): void => {
    releaseConfig = config;
  },
  /** What ends once the maker's host has been asked for a newer configuration. */
  setRefreshment: (promise: Promise<void>): void => {
    refreshment = promise;
  },
  waitUntilRefreshed: async (): Promise<void> => refreshment,
  getReleases: (model: string, type: FirmwareType): FirmwareReleaseEntry | undefined =>
    getReleaseConfig().releases[model]?.[type],
  getIntermediary: (model: string): FirmwareRelease[] | undefined =>
    getReleaseConfig().intermediaries[model],
};

/** A folder with firmware on this machine: its place, and the names of the files in it. */
export type LocalFirmwares = { firmwareDir: string; firmwareList: string[] };

let firmwareDirectory: LocalFirmwares = { firmwareDir: '', firmwareList: [] };

export const firmwareDirectoryStore = {
  set: (directory: LocalFirmwares): void => {
    firmwareDirectory = directory;
  },
  get: (): LocalFirmwares => firmwareDirectory,
};

export function parseLocalFirmwares(value: unknown): LocalFirmwares | undefined {
  const { firmwareDir, firmwareList } = (value ?? {}) as Partial<LocalFirmwares>;
  const isDirectory =
    typeof firmwareDir === 'string' &&
    Array.isArray(firmwareList) &&
    firmwareList.every((name) => typeof name === 'string');
  return isDirectory ? { firmwareDir, firmwareList } : undefined;
}
