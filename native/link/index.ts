export { Link } from './Link';
export { useGetKorvelEshopCta, VELTO_MOBILE_SUPPORT_URL } from './support';
export { type OpenLink, useOpenLink } from './useOpenLink';
