import { settings } from '@korvel/settings';

const IMAGE_PROXY_API_URL = settings.imageProxyUrl;
const IMAGE_PROXY_API_AUTH_BEARER = settings.imageProxyToken;

export const getProxiedPicture = (src: string) => ({
  uri: `${IMAGE_PROXY_API_URL}?url=${encodeURIComponent(src)}`,
  headers: { Authorization: `Bearer ${IMAGE_PROXY_API_AUTH_BEARER}` },
});
