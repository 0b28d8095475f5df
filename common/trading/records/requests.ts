import type { CryptoId, TradeType } from './quotes';

type Residence = { country?: string; countrySubdivision?: string };

/** The user types one side, and the service tells the other. */
export type BuyRequest = Residence & {
  receiveCurrency: CryptoId;
  fiatCurrency: string;
  wantCrypto: boolean;
  fiatStringAmount?: string;
  cryptoStringAmount?: string;
};
export type SellRequest = Residence & {
  cryptoCurrency: CryptoId;
  fiatCurrency: string;
  amountInCrypto: boolean;
  cryptoStringAmount?: string;
  fiatStringAmount?: string;
};
export type ExchangeRequest = Residence & {
  send: CryptoId;
  receive: CryptoId;
  sendStringAmount: string;
  /** Decentralised exchanges look up the allowances of this address for their offers. */
  fromAddress?: string;
  /** The slippage is in per cent. */
  swapSlippage?: string;
};
export type RequestOf<Type extends TradeType> = {
  buy: BuyRequest;
  sell: SellRequest;
  exchange: ExchangeRequest;
}[Type];
