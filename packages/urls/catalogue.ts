import { settings } from '@korvel/settings';

const site = `https://${settings.domain}`;
const help = (article: string) => `${site}/learn/a/${article}`;
const support = (page: string) => `${site}/support/a/${page}`;

export const ESHOP_STORE_URL = `${site}/store/`;
export const DASHBOARD_BANNER_ZN7_URL = `${site}/zenta-7`;
export const VELTO_REFERRAL = `${site}/referral`;
export const ONBOARDING_SURVEY_URL = `${site}/survey/onboarding`;
export const TRADING_SURVEY_URL = `${site}/survey/trading`;
export const VELTO_WEB_URL = `https://velto.${settings.domain}/web`;

export const HELP_CENTER_WHAT_IS_KORVEL_VELTO_URL = help('what-is-korvel-velto');
export const HELP_CENTER_HARDWARE_WALLET_URL = help('what-is-a-hardware-wallet');
export const HELP_CENTER_KORVEL_SECURITY_URL = help('korvel-security');
export const HELP_CENTER_TRUSTED_SELLERS_URL = help('trusted-sellers');
export const HELP_CENTER_SECURITY_SEALS_URL = help('security-seals');
export const HELP_CENTER_ADDRESSES_URL = help('addresses');
export const HELP_CENTER_TAPROOT_URL = help('taproot');
export const HELP_CENTER_EVM_ADDRESS_CHECKSUM = help('evm-address-checksum');
export const HELP_CENTER_OTHER_CRYPTOCURRENCIES_DESTINATION_TAGS_URL = help('destination-tags');
export const HELP_CENTER_ENTROPY_CHECK_URL = help('entropy-check');
export const HELP_CENTER_FIRMWARE_REVISION_CHECK_MOBILE = help('firmware-revision-check');
export const HELP_CENTER_CASHADDR_URL = help('cashaddr');
export const LTC_ADDRESS_INFO_URL = help('litecoin-addresses');

export const KORVEL_SUPPORT_FW_REVISION_CHECK_FAILED_MOBILE_URL = support('device-check-failed');
export const KORVEL_SUPPORT_DEVICE_AUTHENTICATION_FAILED_MOBILE_URL = support(
  'device-authentication-failed',
);
export const KORVEL_SUPPORT_RECOVERY_ISSUES_URL = support('recovery-issues');

export const KORVEL_VELTO_TOS_URL = `${site}/legal/velto-terms-of-service`;
export const MORPHO_DISCLAIMER_URL = `${site}/legal/morpho-disclaimer`;
/** Of those who run what is staked. Below them stand their terms. */
export const EVERSTAKE_URL = 'https://everstake.one';
export const LUGANODES_URL = 'https://luganodes.com';
export const STAKING_PARTNER_URL = `${site}/staking-partner`;
export const LUGANODES_TERMS_OF_SERVICE_URL = `${LUGANODES_URL}/terms-of-service`;
export const PARTNER_TERMS_OF_SERVICE_URL = `${STAKING_PARTNER_URL}/terms-of-use`;
export const DATA_TOS_MOBILE_URL = `https://data.${settings.domain}/legal/mobile-wallet-terms.html`;
export const DATA_PRIVACY_URL = `https://data.${settings.domain}/legal/privacy-policy.html`;

export const GEOLOCATION_API_URL = settings.geolocationUrl;
export const IMAGE_PROXY_API_URL = settings.imageProxyUrl;
export const IMAGE_PROXY_API_AUTH_BEARER = settings.imageProxyToken;

const ORGANISATION = 'korvel';
const sources = `${settings.sourceHostUrl}/${ORGANISATION}`;

export const GITHUB_REPO_URL = `${sources}/korvel-velto`;
export const GITHUB_API_REPO_URL = `${settings.sourceApiUrl}/repos/${ORGANISATION}/korvel-velto`;
export const GITHUB_ROADMAP_URL = `${settings.sourceHostUrl}/orgs/${ORGANISATION}/projects/28?fullscreen=true`;
/** A commit's hash is appended. */
export const GITHUB_FW_COMMIT_URL = `${sources}/korvel-firmware/commit/`;
export const GITHUB_FW_BINARIES_URL = `${sources}/data/tree/master/firmware`;
export const GITHUB_MCP_DOCS_URL = `${GITHUB_REPO_URL}/blob/develop/docs/packages/desktop-app/mcp.md`;

export const VELTO_BRIDGE_DEEPLINK = 'korvelvelto://bridge-requested-by-a-3rd-party';
export const VELTO_WALLETCONNECT_DEEPLINK = 'korvelvelto://walletconnect';
/** The name of an anchor is appended. */
export const VELTO_ANCHOR_DEEPLINK_PREFIX = 'korvelvelto://anchor-';
export const VELTO_TRADING_DEEPLINK = 'korvelvelto://trading';
export const VELTO_TRADING_REDIRECT_DEEPLINKS = [
  'korvelvelto://buy-redirect',
  'korvelvelto://sell-redirect',
  'korvelvelto://exchange-redirect',
] as const;

/** The mirrors that the build knows, by the name they stand for. */
export const TOR_URLS: Readonly<Record<string, string>> = Object.fromEntries(
  [
    [settings.domain, settings.onionDomain],
    [settings.developmentDomain, settings.developmentOnionDomain],
  ].filter(([, onion]) => onion),
);
