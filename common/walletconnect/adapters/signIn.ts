import { safeParseUrl } from '@korvel/utils';
import { readOrigin, refuse, type Verified } from './requests';

/** A signature for somebody else's domain would sign the site in there. */
export function assertOwnDomain(domain: string, verified: Verified): void {
  const host = safeParseUrl(readOrigin(verified))?.host;
  const named = domain.includes('://') ? safeParseUrl(domain)?.host : domain;
  if (!host || named?.toLowerCase() !== host.toLowerCase())
    throw refuse('The site asks to sign in somewhere else');
}

/** How the texts begin by which people sign in, on any chain (EIP-4361, CAIP-122). */
const SIGN_IN = /^\s*(\S+) wants you to sign in with your /gim;

/** Any message may be a sign-in, whatever the site calls it. */
export function assertNoForeignSignIn(message: string, verified: Verified): void {
  for (const [, domain = ''] of message.matchAll(SIGN_IN)) assertOwnDomain(domain, verified);
}
