import { type CoinInfo, getCoinName } from '../../data/coinInfo';
import { fromHardenedPathPart } from '../../utils/paths';

const getPart = (path: readonly number[], level: number): number =>
  fromHardenedPathPart(path[level] ?? 0);

/** Coins whose accounts are made of many unspent outputs, not of one balance. */
export const isUtxoBased = ({ type, shortcut }: CoinInfo): boolean =>
  type === 'bitcoin' || shortcut === 'ADA' || shortcut === 'tADA';

function getAccountKind(purpose: number, isSegwitCoin: boolean): string {
  if (purpose === 48) return 'multisig';
  if (!isSegwitCoin) return '';
  return { 49: 'segwit', 44: 'legacy' }[purpose] ?? '';
}

export function getAccountLabel(path: readonly number[], coinInfo: CoinInfo): string {
  if (coinInfo.type !== 'bitcoin') return `account #${getPart(path, 4) + 1}`;
  return `${getAccountKind(getPart(path, 0), coinInfo.segwit)} account #${getPart(path, 2) + 1}`;
}

/** What a caller from outside gets when the user lets a public key out. */
export function getPublicKeyLabel(path: readonly number[], coinInfo?: CoinInfo): string {
  const purpose = getPart(path, 0);
  const isSegwitCoin = coinInfo?.type === 'bitcoin' && coinInfo.segwit;
  let subject = 'Export public key';
  let name = coinInfo?.label ?? getCoinName(path);
  let account = path.length < 3 ? 0 : getPart(path, 2) + 1;
  if (purpose === 45342) {
    subject = 'Export Copay ID';
    name = { 48: 'multisig', 44: 'legacy' }[getPart(path, 1)] ?? '';
    account = getPart(path, 3) + 1;
  } else if (purpose === 48) name += ' multisig';
  else if (isSegwitCoin && purpose === 44) name += ' legacy';
  else if (isSegwitCoin && purpose === 84) name += ' native segwit';
  return account > 0 ? `${subject} of ${name} account #${account}` : subject;
}
