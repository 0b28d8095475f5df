import { TypedError } from '../errors';

/** Levels above it belong to hardened keys, which no public key can derive. */
export const HD_HARDENED_PATH_PART = 0x80000000;

export const toHardenedPathPart = (index: number): number => (index | HD_HARDENED_PATH_PART) >>> 0;
export const fromHardenedPathPart = (part: number): number => (part & ~HD_HARDENED_PATH_PART) >>> 0;
const isHardened = (part: number): boolean => part >= HD_HARDENED_PATH_PART;

const invalidPath = (message = 'Not a valid path') =>
  TypedError('Method_InvalidParameter', message);

function parseLevel(level: string): number {
  const match = /^(\d{1,10})(['hH]?)$/.exec(level);
  const index = Number(match?.[1] ?? Number.NaN);
  if (!match || !(index < HD_HARDENED_PATH_PART)) throw invalidPath();
  return match[2] ? toHardenedPathPart(index) : index;
}

/** "m/84'/0'/0'" as numbers; "h" marks a hardened level as well as an apostrophe. */
export function getHDPath(path: string): number[] {
  const [root, ...levels] = path.trim().split('/');
  if (root?.toLowerCase() !== 'm') throw invalidPath();
  return levels.map(parseLevel);
}

const isLevel = (part: unknown): part is number =>
  Number.isInteger(part) && (part as number) >= 0 && (part as number) <= 0xffffffff;

export function validatePath(path: string | readonly number[], minimumLevels = 0): number[] {
  const parts = typeof path === 'string' ? getHDPath(path) : path;
  if (!Array.isArray(parts) || !parts.every(isLevel)) throw invalidPath();
  if (parts.length < minimumLevels)
    throw invalidPath(`Not a valid path: it needs at least ${minimumLevels} levels`);
  return [...parts];
}

export const getSerializedPath = (path: readonly number[]): string =>
  ['m', ...path.map((part) => `${fromHardenedPathPart(part)}${isHardened(part) ? "'" : ''}`)].join(
    '/',
  );

export const getSlip44ByPath = (path: readonly number[]): number =>
  fromHardenedPathPart(path[1] ?? 0);

/** Negative when the first path comes before the second. A path comes before those that continue it. */
export function comparePath(a: readonly number[], b: readonly number[]): number {
  for (let level = 0; level < Math.min(a.length, b.length); level++) {
    const difference = (a[level] as number) - (b[level] as number);
    if (difference) return difference;
  }
  return a.length - b.length;
}

const SCRIPT_TYPES: Record<number, InputScriptType> = {
  44: 'SPENDADDRESS',
  48: 'SPENDMULTISIG',
  49: 'SPENDP2SHWITNESS',
  84: 'SPENDWITNESS',
  86: 'SPENDTAPROOT',
  // Accounts of mixed coins.
  10025: 'SPENDTAPROOT',
};

export type InputScriptType =
  | 'SPENDADDRESS'
  | 'SPENDMULTISIG'
  | 'EXTERNAL'
  | 'SPENDWITNESS'
  | 'SPENDP2SHWITNESS'
  | 'SPENDTAPROOT';

const getPurpose = ([purpose]: readonly number[]): number | undefined =>
  purpose !== undefined && isHardened(purpose) ? fromHardenedPathPart(purpose) : undefined;

/** The kind of input that the path's purpose stands for, or nothing for an unknown purpose. */
export function getScriptType(path: readonly number[]): InputScriptType | undefined {
  const purpose = getPurpose(path);
  return purpose === undefined ? undefined : SCRIPT_TYPES[purpose];
}

export const isTaprootPath = (path: readonly number[]): boolean => getPurpose(path) === 86;

/** Callers may name the path of an input or output as text. */
export const fixPath = <T extends { address_n?: string | readonly number[] }>(record: T) =>
  record.address_n ? { ...record, address_n: validatePath(record.address_n) } : record;
