import { describe, expect, it } from 'vitest';
import { ALL_URLS, ESHOP_STORE_URL, withGetKorvelCtaUtm, withOpenChat, withUtmParams } from '.';
import { withHolidayDealsUtm, withPlatformUtm } from './links';

const shop = 'https://korvel.example/store';

describe('outbound links', () => {
  it.each([
    [`${shop}/`, { a: 'x y', b: '2' }, `${shop}?a=x%20y&b=2`],
    [`${shop}?a=1`, { a: '2', b: '3' }, `${shop}?a=1&b=3`],
    [`${shop}#open-chat`, { a: '1' }, `${shop}?a=1#open-chat`],
    [`${shop}?a=1#here#there`, { b: '1' }, `${shop}?a=1&b=1#here`],
    [`${shop}?a=1#here/`, { a: '2' }, `${shop}?a=1#here`],
    ['korvel.example/store/', { a: '1' }, 'korvel.example/store?a=1'],
  ])('%s with %o becomes %s', (url, parameters, expected) => {
    expect(withUtmParams(url, parameters)).toBe(expected);
  });

  it('carry campaigns to the maker alone', () => {
    expect(() => withUtmParams('https://elsewhere.example', { a: '1' })).toThrow(
      'URL must include korvel.example: https://elsewhere.example',
    );
  });

  it('say where the user came from', () => {
    expect(withGetKorvelCtaUtm(ESHOP_STORE_URL, 'onboarding')).toBe(
      `${shop}?utm_campaign=velto-no-device&utm_content=onboarding`,
    );
    expect(withPlatformUtm(`${shop}?utm_medium=mail`)).toBe(`${shop}?utm_medium=mail`);
    expect(withHolidayDealsUtm(shop, 'banner')).toBe(
      `${shop}?utm_source=korvel-velto&utm_campaign=holiday-2026&utm_content=banner&utm_medium=mobile`,
    );
    expect(withOpenChat(`${shop}#other`)).toBe(`${shop}#open-chat`);
  });

  it('are whole addresses, each to a page of its own', () => {
    const { TOR_URLS, IMAGE_PROXY_API_AUTH_BEARER, ...links } = ALL_URLS;
    const urls = Object.values(links).flat();
    for (const url of urls) expect(URL.canParse(url), url).toBe(true);
    expect(new Set(urls).size).toBe(urls.length);
  });
});
