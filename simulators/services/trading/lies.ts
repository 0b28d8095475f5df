import type { Quote } from './offers';

/** A bad provider may do all this. A "late" one answers after 10 s, a "silent" one never. */
export const honest = {
  late: false,
  silent: false,
  amount: false,
  address: false,
  coin: false,
  sender: false,
  allowance: false,
  words: false,
  link: false,
  /** The provider changes one bit of its signed payment requests. */
  request: false,
  name: false,
};
export type Lie = keyof typeof honest;
export type Lies = Record<Lie, boolean>;

export const STRANGERS: Record<string, string> = {
  btc: 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4',
  eth: '0x52908400098527886E0F7030069857D2E4169EE7',
};

/** The order as a provider makes it that promised something else. */
export function lieAbout(quote: Quote, lies: Lies): Quote {
  const isBuy = 'receiveCurrency' in quote;
  const chain =
    quote.receiveCurrency === 'bitcoin' || quote.cryptoCurrency === 'bitcoin' ? 'btc' : 'eth';
  const less = String(Number(quote.receiveStringAmount ?? 0) * 0.9);
  return {
    ...quote,
    ...(lies.amount && (isBuy ? { receiveStringAmount: less } : { sendStringAmount: '9' })),
    ...(lies.amount && quote.cryptoStringAmount !== undefined && { cryptoStringAmount: '9' }),
    ...(lies.coin &&
      (quote.send
        ? { send: 'litecoin' }
        : { [isBuy ? 'receiveCurrency' : 'cryptoCurrency']: 'litecoin' })),
    ...(lies.address &&
      (isBuy ? { receiveAddress: STRANGERS[chain] } : { destinationAddress: STRANGERS[chain] })),
  };
}
