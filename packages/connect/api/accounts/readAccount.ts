import type { LinkAccountInfo, LinkAccountRequest } from '@korvel/blockchain-link-types';
import type { Blockchain } from '../../backend/Blockchain';
import type { CoinInfo } from '../../data/coinInfo';
import { isUtxoBased } from './labels';

/** What a backend knows of an account. Where accounts are made of coins, it lists these as well. */
export async function readAccount(
  backend: Blockchain,
  coinInfo: CoinInfo,
  question: LinkAccountRequest,
): Promise<LinkAccountInfo> {
  const { descriptor, details = 'basic' } = question;
  const hasCoins = isUtxoBased(coinInfo) && details !== 'basic';
  const [info, utxo] = await Promise.all([
    backend.getAccountInfo(question),
    hasCoins ? backend.getAccountUtxo(descriptor) : undefined,
  ]);
  return utxo ? { ...info, utxo } : info;
}
