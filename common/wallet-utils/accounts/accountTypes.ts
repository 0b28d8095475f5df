import { HELP_CENTER_ADDRESSES_URL, HELP_CENTER_TAPROOT_URL } from '@korvel/urls';
import { typedObjectValues } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import {
  type AccountType,
  type NetworkAccountType,
  type NetworkSymbol,
  type NetworkType,
  NORMAL_ACCOUNT_TYPE,
} from '@velto-networks/core';

const PURPOSES = {
  "86'": 'bip86',
  "84'": 'bip84',
  "49'": 'bip49',
  "44'": 'bip44',
  "1852'": 'shelley',
  "10025'": 'slip25',
} as const;

type Purpose = (typeof PURPOSES)[keyof typeof PURPOSES] | 'unknown';

type DescribedAccount = { path?: string; accountType: AccountType; networkType?: NetworkType };

/** The standard that an account's path follows: what the element after "m" stands for. */
export function getBip43Type(path?: string): Purpose {
  const purpose = path?.split('/')[1] ?? '';
  return Object.hasOwn(PURPOSES, purpose) ? PURPOSES[purpose as keyof typeof PURPOSES] : 'unknown';
}

const NAMES_OUTSIDE_BITCOIN: Partial<Record<AccountType, string>> = {
  ledger: 'KR_ACCOUNT_TYPE_LEDGER',
  legacy: 'KR_ACCOUNT_TYPE_LEGACY',
  root: 'KR_ACCOUNT_TYPE_ROOT',
  normal: 'KR_ACCOUNT_TYPE_DEFAULT',
  placeholder: 'KR_ACCOUNT_TYPE_DEFAULT',
};

const NAMES: Partial<Record<AccountType, string>> = {
  segwit: 'KR_ACCOUNT_TYPE_SEGWIT',
  taproot: 'KR_ACCOUNT_TYPE_TAPROOT',
  normal: 'KR_ACCOUNT_TYPE_BIP84_NAME',
  legacy: 'KR_ACCOUNT_TYPE_LEGACY',
};

const NAMES_BY_PURPOSE: Partial<Record<Purpose, string>> = {
  bip86: 'KR_ACCOUNT_TYPE_BIP86_NAME',
  bip84: 'KR_ACCOUNT_TYPE_BIP84_NAME',
  bip49: 'KR_ACCOUNT_TYPE_BIP49_NAME',
  shelley: 'KR_ACCOUNT_TYPE_SHELLEY',
  slip25: 'KR_ACCOUNT_TYPE_PRIVACY_NAME',
};

/** The id of the text that names the account's type, such as "Taproot". */
export function getAccountTypeName({
  path,
  accountType,
  networkType,
}: DescribedAccount): string | null {
  if (!networkType) return null;
  const name =
    (networkType !== 'bitcoin' && NAMES_OUTSIDE_BITCOIN[accountType]) || NAMES[accountType];
  if (name) return name;
  return path ? (NAMES_BY_PURPOSE[getBip43Type(path)] ?? 'KR_ACCOUNT_TYPE_BIP44_NAME') : null;
}

const TECHS_BY_PURPOSE: Partial<Record<Purpose, string>> = {
  bip86: 'KR_ACCOUNT_TYPE_BIP86_TECH',
  bip84: 'KR_ACCOUNT_TYPE_BIP84_TECH',
  bip49: 'KR_ACCOUNT_TYPE_BIP49_TECH',
  shelley: 'KR_ACCOUNT_TYPE_SHELLEY',
  slip25: 'KR_ACCOUNT_TYPE_SLIP25_TECH',
};

/** The id of the text that names the standard behind the account. */
export function getAccountTypeTech(path?: string): string {
  if (path?.split('/')[2] === "501'") return 'KR_ACCOUNT_TYPE_SOLANA_BIP44_CHANGE_TECH';
  return TECHS_BY_PURPOSE[getBip43Type(path)] ?? 'KR_ACCOUNT_TYPE_BIP44_TECH';
}

const DESCRIPTIONS_BY_FAMILY: Partial<Record<NetworkType, string>> = {
  ethereum: 'KR_ACCOUNT_TYPE_NORMAL_EVM_DESC',
  tron: 'KR_ACCOUNT_TYPE_NORMAL_EVM_DESC',
  solana: 'KR_ACCOUNT_TYPE_NORMAL_SOLANA_DESC',
  cardano: 'KR_ACCOUNT_TYPE_NORMAL_CARDANO_DESC',
  ripple: 'KR_ACCOUNT_TYPE_XRP_DESC',
  stellar: 'KR_ACCOUNT_TYPE_STELLAR_DESC',
};

const DESCRIPTIONS_BY_PURPOSE: Partial<Record<Purpose, string>> = {
  bip86: 'KR_ACCOUNT_TYPE_BIP86_DESC',
  bip84: 'KR_ACCOUNT_TYPE_BIP84_DESC',
  bip49: 'KR_ACCOUNT_TYPE_BIP49_DESC',
  slip25: 'KR_ACCOUNT_TYPE_SLIP25_DESC',
};

/** The id of the text that explains when to use such an account. */
export function getAccountTypeDesc({ path, accountType, networkType }: DescribedAccount): string {
  if (accountType === 'ledger') return 'KR_ACCOUNT_TYPE_LEDGER_DESC';
  if (accountType === 'root') return 'KR_ACCOUNT_TYPE_ROOT_DESC';
  if (accountType === 'legacy')
    return networkType === 'cardano'
      ? 'KR_ACCOUNT_TYPE_CARDANO_LEGACY_DESC'
      : 'KR_ACCOUNT_TYPE_LEGACY_DESC';
  return (
    (networkType && DESCRIPTIONS_BY_FAMILY[networkType]) ??
    DESCRIPTIONS_BY_PURPOSE[getBip43Type(path)] ??
    'KR_ACCOUNT_TYPE_BIP44_DESC'
  );
}

export function getAccountTypeUrl(path?: string): string | undefined {
  const purpose = getBip43Type(path);
  if (purpose === 'bip86') return HELP_CENTER_TAPROOT_URL;
  return purpose === 'shelley' ? undefined : HELP_CENTER_ADDRESSES_URL;
}

/** The kinds of accounts that a network offers, the normal one first. */
export function getAvailableAccountTypes(
  symbol: NetworkSymbol,
  { isCoinjoinVisible = false, isDebug = false } = {},
): NetworkAccountType[] {
  const { bip43Path, accountTypes } = getNetwork(symbol);
  const others = typedObjectValues(accountTypes).filter(
    (type) =>
      type !== undefined &&
      (isCoinjoinVisible || type.backendType !== 'coinjoin') &&
      (isDebug || !type.isDebugOnlyAccountType),
  ) as NetworkAccountType[];
  return [{ bip43Path, accountType: NORMAL_ACCOUNT_TYPE }, ...others];
}

/** The index of another maker's accounts starts one further in the path. */
export const getAccountIndexOffset = (
  networkType: NetworkType,
  accountType: AccountType,
): number =>
  accountType === 'ledger' && (networkType === 'ethereum' || networkType === 'tron') ? 1 : 0;

/** The path of one account from the template of its kind, in which "i" stands for the index. */
export const substituteBip43Path = (bip43Path: string, index: number | string = 0): string =>
  bip43Path.replace('i', String(index));
