import { TypedError } from '@korvel/connect';
import { safeParseUrl } from '@korvel/utils';

/** A signature for somebody else's domain would sign the site in there. */
export function assertOwnDomain(domain: string, origin: string): void {
  const host = safeParseUrl(origin)?.host;
  const named = domain.includes('://') ? safeParseUrl(domain)?.host : domain;
  if (!host || named?.toLowerCase() !== host.toLowerCase())
    throw TypedError('Method_InvalidParameter', 'The site asks to sign in somewhere else');
}

/** How the texts begin by which people sign in, on any chain (EIP-4361, CAIP-122). */
const SIGN_IN = /^\s*(\S+) wants you to sign in with your /gim;

/** Any message may be a sign-in, whatever the site calls it. */
export function assertNoForeignSignIn(message: string, origin: string): void {
  for (const [, domain = ''] of message.matchAll(SIGN_IN)) assertOwnDomain(domain, origin);
}
