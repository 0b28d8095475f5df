import type { Permission } from '@korvel/connect';
import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupCallSource,
  type ConnectPopupCallSourceType,
} from './callSource';

/** What the user lets an app do from now on. */
export type ConnectAppPermission = {
  origin: string;
  type: ConnectPopupCallSourceType;
  /** One without a coin is about the whole device. */
  allowedPermissions: Permission[];
  /** The app gets addresses without asking. Signatures are always asked for. */
  silentMode: boolean;
};

/** The icon that stands for each permission. */
export const permissionIcons = {
  read_address: 'qrCode',
  read_xpub: 'eye',
  read_account_info: 'wallet',
  read_features: 'circuitry',
  sign: 'signature',
  sign_message: 'chatsTeardrop',
  verify_message: 'shieldCheck',
  push_tx: 'arrowUpRight',
} as const;

export const PERMISSION_PREVIEW_LIMIT = 4;

const isSame = (one: Permission, other: Permission) =>
  one.permission === other.permission && one.coin === other.coin;

/** Coins in small letters, sorted; each permission once, and none that a wider one covers. */
export function canonicalizePermissionCoins(permissions: readonly Permission[]): Permission[] {
  const written = permissions.map(({ permission, coin }) =>
    coin ? { permission, coin: coin.toLowerCase() } : { permission },
  );
  const sortKey = ({ coin = '', permission }: Permission) => `${coin} ${permission}`;
  return written
    .filter(
      (one, place) =>
        written.findIndex((other) => isSame(one, other)) === place &&
        !(one.coin && written.some((other) => isSame(other, { permission: one.permission }))),
    )
    .sort((one, other) => (sortKey(one) < sortKey(other) ? -1 : 1));
}

export const normalizeRememberedCoins = (entry: ConnectAppPermission): ConnectAppPermission => ({
  ...entry,
  allowedPermissions: canonicalizePermissionCoins(entry.allowedPermissions),
});

export type PermissionGroup = { coin?: string; permissions: Permission[] };

/** What is about the whole device comes first. */
export function groupPermissionsByCoin(permissions: readonly Permission[]): PermissionGroup[] {
  const groups = new Map<string | undefined, Permission[]>();
  for (const one of canonicalizePermissionCoins(permissions))
    groups.set(one.coin, [...(groups.get(one.coin) ?? []), one]);
  return [...groups].map(([coin, list]) =>
    coin ? { coin, permissions: list } : { permissions: list },
  );
}

/** Anybody may state any origin over WalletConnect: only a verified one counts as the site's own. */
export const isOriginTrusted = ({ type, verification }: ConnectPopupCallSource): boolean =>
  type !== CALL_SOURCE_WALLETCONNECT || verification === 'VALID';

/** What was granted to this app, by this road. */
export const findGrant = (
  remembered: readonly ConnectAppPermission[],
  source: ConnectPopupCallSource,
): ConnectAppPermission | undefined =>
  source.origin && isOriginTrusted(source)
    ? remembered.find(({ origin, type }) => origin === source.origin && type === source.type)
    : undefined;

/** A call that names no permission is no harmless one: it always has to be asked for. */
export const isGranted = (
  needed: readonly Permission[],
  grant: ConnectAppPermission | undefined,
): boolean =>
  needed.length > 0 &&
  needed.every(({ permission, coin }) =>
    grant?.allowedPermissions.some(
      (allowed) =>
        allowed.permission === permission &&
        (!allowed.coin || allowed.coin === coin?.toLowerCase()),
    ),
  );
