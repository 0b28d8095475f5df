/** The provider stands by an offer for a while only. */
export const isExpired = ({ validUntil }: { validUntil?: number }): boolean =>
  validUntil !== undefined && Date.now() >= validUntil;
