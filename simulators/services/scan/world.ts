import type { Chains } from '@velto-simulators/chains';

export type ScanWorld = {
  chains: Chains;
  /** US dollars for one coin of a network, or one token. */
  getDollars: (symbol: string, contract?: string) => number;
  /** Addresses that are known for theft, in lower case. */
  thieves: Set<string>;
};

type Asset = { decimals?: number; symbol?: string; address?: string; [more: string]: unknown };

/** Units as decimal text, without the rounding of numbers. */
export function toUnits(amount: bigint, decimals: number): string {
  const digits = amount.toString().padStart(decimals + 1, '0');
  const whole = digits.slice(0, digits.length - decimals);
  const fraction = digits.slice(digits.length - decimals).replace(/0+$/, '');
  return fraction ? `${whole}.${fraction}` : whole;
}

/** One transfer, as the service writes it. */
export function describeTransfer(amount: bigint, decimals: number, dollars: number) {
  const value = toUnits(amount, decimals);
  return {
    raw_value: amount.toString(),
    value,
    usd_price: (Number(value) * dollars).toFixed(2),
    summary: value,
  };
}

export type Change = { asset: Asset; assetType: string; amount: bigint; dollars: number };

/** What the service says of a transaction that is known for theft, or that it has nothing against. */
export const validate = (isTheft: boolean) => ({
  status: 'Success',
  result_type: isTheft ? 'Malicious' : 'Benign',
  classification: isTheft ? 'known_malicious' : '',
  reason: isTheft ? 'known_attacker' : '',
  description: isTheft ? 'A known malicious address is involved in the transaction' : '',
  features: [],
});
