import { BigNumber, type BigNumberValue } from '@korvel/utils';

export type Share = {
  /** Not rounded. */
  fiatPercentage: number;
  /** The shares of all before it. */
  fiatPercentageOffset: number;
};

/** What part of the whole each one is. One without a value has no share and spoils nobody else's. */
export function calculateAssetsPercentage<Item extends { fiatBalance: BigNumberValue }>(
  items: readonly Item[],
): (Item & Share)[] {
  const values = items.map(({ fiatBalance }) => new BigNumber(fiatBalance).toNumber() || 0);
  const total = values.reduce((sum, value) => sum + value, 0);
  let offset = 0;
  return items.map((item, place) => {
    const value = values[place];
    if (!total || !value) return { ...item, fiatPercentage: 0, fiatPercentageOffset: 0 };
    const fiatPercentage = (100 / total) * value;
    const share = { fiatPercentage, fiatPercentageOffset: offset };
    offset += fiatPercentage;
    return { ...item, ...share };
  });
}

/** Whole per cents that add up like the shares themselves; nobody gets more than one with a greater share. */
export function roundShares(shares: readonly Share[]): number[] {
  const whole = shares.map(({ fiatPercentage }) => Math.floor(fiatPercentage));
  const sum = Math.round(shares.reduce((all, { fiatPercentage }) => all + fiatPercentage, 0));
  const missing = sum - whole.reduce((all, share) => all + share, 0);
  const lost = (place: number) => (shares[place]?.fiatPercentage ?? 0) - (whole[place] ?? 0);
  const roundedUp = new Set(
    [...whole.keys()].sort((a, b) => lost(b) - lost(a)).slice(0, Math.max(0, missing)),
  );
  return whole.map((share, place) => share + Number(roundedUp.has(place)));
}
