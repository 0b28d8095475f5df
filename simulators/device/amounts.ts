/** Writes "150000000" of a coin with 9 decimals as "0.15 SOL". */
export function inUnits(amount: bigint, decimals: number, symbol: string): string {
  const digits = amount.toString().padStart(decimals + 1, '0');
  const whole = decimals ? digits.slice(0, -decimals) : digits;
  const fraction = decimals ? digits.slice(-decimals).replace(/0+$/, '') : '';
  return `${whole}${fraction && `.${fraction}`} ${symbol}`;
}
