import egiftCard from './assets/bfh26-egift-card.webp';
import kerrum from './assets/bfh26-kerrum.webp';
import zenta3Backup from './assets/bfh26-zn3-backup.webp';
import zenta3Gift from './assets/bfh26-zn3-gift.webp';
import zenta7AccessoryPack from './assets/bfh26-zn7-accessory-pack.webp';
import zenta7CompleteKit from './assets/bfh26-zn7-complete-kit.webp';
import zenta7Upgrade from './assets/bfh26-zn7-upgrade.webp';
import defiYield from './assets/defi-yield-promo-banner-image.webp';
import ethVault from './assets/eth-vault-promo-banner-image.webp';
import tradingExperience from './assets/trading-experience-promo-banner-image.webp';
import zenta7 from './assets/zn7-promo-banner-image.webp';

export const ZN7_PROMO_BANNER_IMAGE = zenta7;
export const DEFI_YIELD_PROMO_BANNER_IMAGE = defiYield;
export const ETH_VAULT_PROMO_BANNER_IMAGE = ethVault;
export const TRADING_EXPERIENCE_PROMO_BANNER_IMAGE = tradingExperience;

/** Of a campaign: a remote message with one of these names as its context shows the banner. */
export const HOLIDAY_PROMO_BANNER_IMAGES = {
  'bfh26-zn7-accessory-pack': zenta7AccessoryPack,
  'bfh26-kerrum': kerrum,
  'bfh26-zn3-gift': zenta3Gift,
  'bfh26-zn3-backup': zenta3Backup,
  'bfh26-zn7-complete-kit': zenta7CompleteKit,
  'bfh26-egift-card': egiftCard,
  'bfh26-zn7-upgrade': zenta7Upgrade,
} as const;

export type HolidayBannerId = keyof typeof HOLIDAY_PROMO_BANNER_IMAGES;
export const holidayBannerIds = Object.keys(HOLIDAY_PROMO_BANNER_IMAGES) as HolidayBannerId[];
