/**
 * Checks event names of the form domain/part, where the domain comes from a fixed list and one or
 * more parts follow. The checks run in order and the first failure is returned.
 */
export const ANALYTICS_ALLOWED_DOMAINS = [
  'accounts',
  'app',
  'assets',
  'coin',
  'dashboard',
  'device',
  'earn',
  'firmware',
  'guide',
  'menu',
  'navigate',
  'onboarding',
  'passphrase',
  'promo',
  'receive',
  'send',
  'settings',
  'staking',
  'yield',
  'trading',
  'transaction',
  'wallet-connect',
] as const;

type EventNameError =
  | { messageId: 'invalidFormat'; data?: undefined }
  | { messageId: 'invalidDomain'; data: { domain: string } }
  | { messageId: 'notKebabCase'; data: { eventPart: string } };

/** What is wrong with an event's name, or nothing. */
export function validateAnalyticsEventName(name: string): EventNameError | undefined {
  if (!name.includes('/')) return { messageId: 'invalidFormat' };
  const [domain = '', ...parts] = name.split('/');
  if (!(ANALYTICS_ALLOWED_DOMAINS as readonly string[]).includes(domain))
    return { messageId: 'invalidDomain', data: { domain } };
  // An empty part fails too: "app/" and "app//log" are refused, "app/log-2" passes.
  if (!parts.every((part) => /^[a-z0-9]+(-[a-z0-9]+)*$/.test(part)))
    return { messageId: 'notKebabCase', data: { eventPart: name } };
  return undefined;
}
