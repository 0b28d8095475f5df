import { getEnvironment } from '@korvel/env-utils';
import { settings } from '@korvel/settings';

type Parameters = Record<string, string | undefined>;

/** Adds the parameters that the link lacks: what it already says of itself stays. */
export function withUtmParams(url: string, parameters: Parameters): string {
  if (!url.includes(settings.domain))
    throw new Error(`URL must include ${settings.domain}: ${url}`);
  const trimmed = url.replace(/\/$/, '');
  const [base = '', anchor] = trimmed.split('#');
  const known = new URL(base.startsWith('http') ? base : `https://${base}`).searchParams;
  const added = Object.entries(parameters)
    .flatMap(([key, value]) =>
      value === undefined || known.has(key) ? [] : [`${key}=${encodeURIComponent(value)}`],
    )
    .join('&');
  if (!added) return trimmed;
  return `${base}${base.includes('?') ? '&' : '?'}${added}${anchor ? `#${anchor}` : ''}`;
}

export const withGetKorvelCtaUtm = (url: string, utm_content: string): string =>
  withUtmParams(url, { utm_campaign: 'velto-no-device', utm_content });

export const withPlatformUtm = (url: string): string =>
  withUtmParams(url, { utm_medium: getEnvironment() });

export const withHolidayDealsUtm = (url: string, utm_content: string): string =>
  withPlatformUtm(
    withUtmParams(url, {
      utm_source: 'korvel-velto',
      utm_campaign: 'holiday-2026',
      utm_content,
    }),
  );

/** The page with the support chat open on it. */
export const withOpenChat = (url: string): string => `${url.split('#')[0]}#open-chat`;
