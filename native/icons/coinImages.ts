import { settings } from '@korvel/settings';
import { getNetworkOptional } from '@velto-common/wallet-config';

export const ICONS_URL_BASE = `${settings.dataHostUrl}/velto/icons/coins`;
/** The sizes in pixels that are published. */
export const COIN_IMAGE_SIZES = [24, 40, 48, 80] as const;
const IMAGE_SIZE_SEPARATOR = '@';
const IMAGE_EXTENSION = '.webp';
const CONTRACT_SEPARATOR = '--';

type CoinImage = { coingeckoId: string; contractAddress?: string; size: number };

export function createCoinImageName({ coingeckoId, contractAddress, size }: CoinImage): string {
  const id = contractAddress
    ? `${coingeckoId}${CONTRACT_SEPARATOR}${contractAddress}`
    : coingeckoId;
  return `${encodeURIComponent(id)}${IMAGE_SIZE_SEPARATOR}${size}${IMAGE_EXTENSION}`;
}

type AssetLogo = Omit<CoinImage, 'size'> & { density?: number; size?: number };

export function getAssetLogoUrl({ density = 1, size = 24, ...coin }: AssetLogo): string {
  const needed = size * density;
  const published = COIN_IMAGE_SIZES.find((pixels) => pixels >= needed) ?? 80;
  return `${ICONS_URL_BASE}/${createCoinImageName({ ...coin, size: published })}`;
}

/** The coin of a second-layer network is that of the network it settles on. */
export const getNativeAssetIconSymbol = (symbol: string): string =>
  getNetworkOptional(symbol)?.settlementLayer ?? symbol;
