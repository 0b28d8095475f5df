// Each provider answers a question with an offer, or with the limit that the amount is beyond.
import type {
  BuyRequest,
  ExchangeRequest,
  RequestOf,
  SellRequest,
  TradeType,
} from '@velto-common/trading';
import type { Chains } from '@velto-simulators/chains';
import { formatUnits, parseUnits } from 'viem';
import { getPrice } from '../rates';
import { findAsset, type TradedAsset } from './assets';
import { convert, isOnExchange, readAllowance, type Swap } from './dex';
import { type Provider, providers } from './providers';

export type Quote = Record<string, unknown> & { orderId: string; exchange: string };

const now = () => Math.floor(Date.now() / 1000);
const worth = (market: string, currency = 'usd') => getPrice(market, currency, now());

const written = (amount: number, decimals: number) =>
  amount.toFixed(Math.min(decimals, 8)).replace(/\.?0+$/, '');
const money = (amount: number) => amount.toFixed(2);

/** The user filled in the "typed" side: limits are told in its unit. */
const limitsIn = (
  { from, upTo }: Provider,
  dollarsPerUnit: number,
  write: (one: number) => string,
) => ({
  minAmount: write(from / dollarsPerUnit),
  maxAmount: write(upTo / dollarsPerUnit),
});

const isBeyond = (
  typed: number,
  { minAmount, maxAmount }: { minAmount: string; maxAmount: string },
) => typed < Number(minAmount) || typed > Number(maxAmount);

let count = 0;
const newId = (provider: Provider) =>
  `${provider.name}-${Date.now().toString(36)}-${(count++).toString(36)}`;

type Context = { chains: Chains; offersLast: number };

function offerPurchase(request: BuyRequest, provider: Provider, { offersLast }: Context): Quote[] {
  const { fiatCurrency, wantCrypto, receiveCurrency } = request;
  const asset = findAsset(receiveCurrency);
  const price = worth(asset.market, fiatCurrency) * (1 + provider.keeps / 100);
  const typed = Number(wantCrypto ? request.cryptoStringAmount : request.fiatStringAmount);
  const write = wantCrypto ? (one: number) => written(one, asset.decimals) : money;
  const dollars = wantCrypto
    ? worth(asset.market)
    : worth(asset.market) / worth(asset.market, fiatCurrency);
  const limits = limitsIn(provider, dollars, write);
  return (provider.paymentMethods ?? []).map(([paymentMethod, paymentMethodName], place) => {
    // Cards cost more than a transfer.
    const rate = price * (1 + place / 500);
    const [fiat, crypto] = wantCrypto ? [typed * rate, typed] : [typed, typed / rate];
    return {
      orderId: newId(provider),
      exchange: provider.name,
      country: request.country,
      rate,
      paymentMethod,
      paymentMethodName,
      fiatCurrency,
      receiveCurrency,
      fiatStringAmount: money(fiat),
      receiveStringAmount: written(crypto, asset.decimals),
      validFor: offersLast,
      ...limits,
      ...(isBeyond(typed, limits) && { error: 'The amount is beyond the limits' }),
    };
  });
}

function offerSale(request: SellRequest, provider: Provider, { offersLast }: Context): Quote[] {
  const { fiatCurrency, amountInCrypto, cryptoCurrency } = request;
  const asset = findAsset(cryptoCurrency);
  const rate = worth(asset.market, fiatCurrency) * (1 - provider.keeps / 100);
  const typed = Number(amountInCrypto ? request.cryptoStringAmount : request.fiatStringAmount);
  const write = amountInCrypto ? (one: number) => written(one, asset.decimals) : money;
  const dollars = amountInCrypto
    ? worth(asset.market)
    : worth(asset.market) / worth(asset.market, fiatCurrency);
  const limits = limitsIn(provider, dollars, write);
  const [crypto, fiat] = amountInCrypto ? [typed, typed * rate] : [typed / rate, typed];
  const orderId = newId(provider);
  return [
    {
      orderId,
      quoteId: `quote-${orderId}`,
      exchange: provider.name,
      country: request.country,
      rate,
      paymentMethod: 'bankTransfer',
      paymentMethodName: 'Bank transfer',
      fiatCurrency,
      cryptoCurrency,
      cryptoStringAmount: written(crypto, asset.decimals),
      fiatStringAmount: money(fiat),
      validFor: offersLast,
      ...(provider.flow === 'BANK_ACCOUNT' && {
        bankAccounts: [
          { bankAccount: 'CZ6508000000192000145399', verified: true },
          { bankAccount: 'DE89370400440532013000', verified: true },
          { bankAccount: 'GB82WEST12345698765432', verified: false },
        ],
      }),
      ...limits,
      ...(isBeyond(typed, limits) && { error: 'The amount is beyond the limits' }),
    },
  ];
}

/** The exchange contract knows the allowance, before and after it is set. */
export function describeSwap(chains: Chains, swap: Swap) {
  const allowance = readAllowance(chains, swap.from, swap.owner);
  return {
    preapprovedStringAmount: swap.from.contract
      ? formatUnits(allowance, swap.from.decimals)
      : undefined,
    isAllowed: allowance >= swap.amount,
  };
}

export function toSwap(
  quote: Record<string, unknown>,
  owner: string,
): Swap & { from: TradedAsset; to: TradedAsset } {
  const from = findAsset(quote.send);
  return {
    from,
    to: findAsset(quote.receive),
    amount: parseUnits(String(quote.sendStringAmount), from.decimals),
    owner,
    slippage: Number(quote.swapSlippage ?? 1),
  };
}

function offerExchange(request: ExchangeRequest, provider: Provider, context: Context): Quote[] {
  const { send, receive, sendStringAmount, fromAddress, swapSlippage = '1' } = request;
  const [from, to] = [findAsset(send), findAsset(receive)];
  const typed = Number(sendStringAmount);
  const limits = limitsIn(provider, worth(from.market), (one) => written(one, from.decimals));
  const quote = {
    orderId: newId(provider),
    exchange: provider.name,
    country: request.country,
    send,
    receive,
    sendStringAmount,
    validFor: context.offersLast,
    ...limits,
    ...(isBeyond(typed, limits) && { error: 'The amount is beyond the limits' }),
  };
  if (!provider.isDex) {
    const rate = (worth(from.market) / worth(to.market)) * (1 - provider.keeps / 100);
    return [{ ...quote, rate, receiveStringAmount: written(typed * rate, to.decimals) }];
  }
  if (!fromAddress || !isOnExchange(from) || !isOnExchange(to)) return [];
  const swap = toSwap({ ...quote, swapSlippage }, fromAddress);
  const received = Number(formatUnits(convert(context.chains, swap), to.decimals));
  const { isAllowed, preapprovedStringAmount } = describeSwap(context.chains, swap);
  const ready = provider.isSigned ? 'SIGN_DATA' : 'CONFIRM';
  return [
    {
      ...quote,
      isDex: true,
      txKind: 'swap',
      rate: received / typed,
      receiveStringAmount: written(received, to.decimals),
      minimumReceived: written(received * (1 - Number(swapSlippage) / 100), to.decimals),
      swapSlippage,
      preapprovedStringAmount,
      status: isAllowed ? ready : 'APPROVAL_REQ',
    },
  ];
}

const offer: {
  [Type in TradeType]: (request: RequestOf<Type>, provider: Provider, context: Context) => Quote[];
} = { buy: offerPurchase, sell: offerSale, exchange: offerExchange };

export const findOffers = <Type extends TradeType>(
  type: Type,
  request: unknown,
  context: Context,
): Quote[] =>
  providers
    .filter(({ types }) => types.includes(type))
    .flatMap((provider) => offer[type](request as RequestOf<Type>, provider, context));
