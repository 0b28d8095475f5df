import type { LinkAccountInfo, LinkAccountRequest } from '@korvel/blockchain-link-types';
import type { Blockchain } from '../../backend/Blockchain';
import type { CoinInfo } from '../../data/coinInfo';
import { isUtxoBased } from './labels';

/**
 * What a backend knows of an account. Where accounts are made of coins, it lists these as well, once: who
 * turns the pages of a long history has them already.
 */
export async function readAccount(
  backend: Blockchain,
  coinInfo: CoinInfo,
  question: LinkAccountRequest,
): Promise<LinkAccountInfo> {
  const { descriptor, details = 'basic', page = 1 } = question;
  const hasCoins = isUtxoBased(coinInfo) && details !== 'basic' && page === 1;
  const [info, utxo] = await Promise.all([
    backend.getAccountInfo(question),
    hasCoins ? backend.getAccountUtxo(descriptor) : undefined,
  ]);
  return utxo ? { ...info, utxo } : info;
}
