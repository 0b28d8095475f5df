// The service's answers are input from outside: what doesn't fit its schema is left out, and a list without a single
// usable entry counts as none.
import { Check, type Static, type TSchema, Type } from '@korvel/schema-utils';
import type {
  TradingCoins,
  TradingOtcData,
  TradingProviderInfo,
  TradingProviders,
} from '../records/catalogue';
import type { QuoteOf, TradeType } from '../records/quotes';

/** An amount is a whole or broken number without sign or exponent. */
const Amount = Type.String({ pattern: '^\\d{1,40}(\\.\\d{1,40})?$' });
const Text = Type.String({ maxLength: 2000 });
const Id = Type.String({ minLength: 1, maxLength: 500 });

const optional = <Fields extends Record<string, TSchema>>(fields: Fields) =>
  Type.Partial(Type.Object(fields));

const Form = Type.Object({
  formMethod: Type.Union([Type.Literal('GET'), Type.Literal('POST')]),
  formAction: Type.String(),
  fields: Type.Record(Type.String(), Type.String()),
});

const Offer = Type.Composite([
  Type.Object({ orderId: Id, exchange: Id }),
  optional({
    quoteId: Text,
    status: Text,
    error: Text,
    rate: Type.Number({ minimum: 0 }),
    country: Text,
    countrySubdivision: Text,
    minAmount: Amount,
    maxAmount: Amount,
    statusUrl: Text,
    tradeForm: Type.Object({ form: Form }),
    /** The provider stands by its offer for so many seconds from now. */
    validFor: Type.Number({ minimum: 0 }),
  }),
]);

const BuyQuote = Type.Composite([
  Offer,
  Type.Object({
    fiatStringAmount: Amount,
    fiatCurrency: Id,
    receiveCurrency: Id,
    receiveStringAmount: Amount,
  }),
  optional({
    paymentMethod: Text,
    paymentMethodName: Text,
    paymentId: Id,
    partnerData: Text,
    receiveAddress: Text,
    receiveAddressExtraId: Text,
  }),
]);

const SellQuote = Type.Composite([
  Offer,
  Type.Object({
    cryptoCurrency: Id,
    cryptoStringAmount: Amount,
    fiatStringAmount: Amount,
    fiatCurrency: Id,
  }),
  optional({
    paymentMethod: Text,
    paymentMethodName: Text,
    bankAccounts: Type.Array(Type.Object({ bankAccount: Text, verified: Type.Boolean() })),
    refundAddress: Text,
    destinationAddress: Text,
    destinationTag: Text,
  }),
]);

const Fields = Type.Record(Type.String(), Type.Unknown());
const TypedData = Type.Object({
  types: Type.Record(
    Type.String(),
    Type.Array(Type.Object({ name: Type.String(), type: Type.String() })),
  ),
  primaryType: Type.String(),
  domain: Fields,
  message: Fields,
});

const ExchangeQuote = Type.Composite([
  Offer,
  Type.Object({
    send: Id,
    sendStringAmount: Amount,
    receive: Id,
    receiveStringAmount: Amount,
  }),
  optional({
    receiveAddress: Text,
    refundAddress: Text,
    destinationAddress: Text,
    destinationTag: Text,
    isDex: Type.Boolean(),
    txKind: Text,
    dexTx: Type.Object({ from: Id, to: Id, data: Type.String(), value: Amount }),
    signData: Type.Object({ type: Type.Literal('eip712-typed-data'), data: TypedData }),
    approvalType: Type.Union(['MINIMAL', 'ZERO', 'INFINITE'].map((word) => Type.Literal(word))),
    approvalSendTxHash: Text,
    preapprovedStringAmount: Amount,
    swapSlippage: Text,
    minimumReceived: Amount,
  }),
]);

const quoteSchemas = { buy: BuyQuote, sell: SellQuote, exchange: ExchangeQuote };

export function readQuote<Type extends TradeType>(
  type: Type,
  answer: unknown,
): QuoteOf<Type> | undefined {
  if (!Check(quoteSchemas[type] as TSchema, answer)) return undefined;
  const { validFor, ...quote } = answer as Static<typeof Offer>;
  const validUntil = validFor === undefined ? undefined : Date.now() + validFor * 1000;
  return { ...quote, ...(validUntil && { validUntil }) } as QuoteOf<Type>;
}

export const readQuotes = <Type extends TradeType>(
  type: Type,
  answer: unknown,
): QuoteOf<Type>[] | undefined =>
  Array.isArray(answer) ? answer.flatMap((one) => readQuote(type, one) ?? []) : undefined;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const readEntries = <Schema extends TSchema>(schema: Schema, answer: unknown) =>
  isRecord(answer)
    ? (Object.fromEntries(
        Object.entries(answer).filter(([, entry]) => Check(schema, entry)),
      ) as Record<string, Static<Schema>>)
    : undefined;

const Coin = Type.Object({
  name: Text,
  symbol: Id,
  services: Type.Object({
    buy: Type.Boolean(),
    sell: Type.Boolean(),
    exchange: Type.Boolean(),
  }),
});

export const readCoins = (answer: unknown): TradingCoins | undefined => readEntries(Coin, answer);

const Provider = Type.Composite([
  Type.Object({ name: Id, companyName: Id }),
  optional({
    logo: Text,
    supportUrl: Text,
    isFixedRate: Type.Boolean(),
    kycPolicyType: Text,
    flow: Text,
    fiatCurrencies: Type.Array(Type.String({ pattern: '^[a-z]{3}$' })),
  }),
]);

export function readProviders(answer: unknown): TradingProviders | undefined {
  if (!isRecord(answer)) return undefined;
  const read = (type: TradeType): Record<string, TradingProviderInfo> => {
    const list = answer[type];
    const known = Array.isArray(list) ? list.filter((one) => Check(Provider, one)) : [];
    return Object.fromEntries(known.map((one) => [one.name, one]));
  };
  return { buy: read('buy'), sell: read('sell'), exchange: read('exchange') };
}

const OtcLink = Type.Composite([
  Type.Object({ name: Id, url: Id, allowedCountries: Type.Array(Type.String()) }),
  optional({ logo: Text }),
]);

export function readOtcData(answer: unknown): TradingOtcData | undefined {
  if (!isRecord(answer) || !Array.isArray(answer.links)) return undefined;
  return {
    links: answer.links.filter((link) => Check(OtcLink, link)),
    minFiatLimits: readEntries(Amount, answer.minFiatLimits) ?? {},
  };
}
