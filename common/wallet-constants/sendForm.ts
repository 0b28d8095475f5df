// The empty values of a send form. Copy them: a form changes what it holds.

export const DEFAULT_PAYMENT = {
  type: 'payment' as const,
  address: '',
  amount: '',
  fiat: '',
  currency: { value: 'usd', label: 'USD' },
  token: null,
  label: '',
};

export const DEFAULT_OPRETURN = {
  type: 'opreturn' as const,
  address: '',
  amount: '',
  fiat: '',
  currency: { value: 'usd', label: 'USD' },
  dataAscii: '',
  token: null,
  dataHex: '',
};

export const DEFAULT_VALUES = {
  setMaxOutputId: undefined,
  selectedFee: undefined,
  feePerUnit: '',
  feeLimit: '',
  options: ['broadcast' as const],
  bitcoinLocktimeBlockHeight: '',
  bitcoinLocktimeDatetime: '',
  ethereumNonce: '',
  transactionData: '',
  destinationTag: '',
  outputs: [],
  isCoinControlEnabled: false,
  hasCoinControlBeenOpened: false,
  utxoSorting: 'newestFirst' as const,
  selectedUtxos: [],
};

/** A form error of one of these types comes from composing, not from a field. */
export const COMPOSE_ERROR_TYPES = {
  COMPOSE: 'compose',
  COIN_CONTROL: 'coinControl',
  ANONYMITY: 'anonymity',
} as const;

/** What stands before the first "/" of a draft's key. */
export const FormDraftWithSendPrefixKeyValues = [
  'trading-buy',
  'trading-sell',
  'trading-exchange',
  'stake',
  'unstake',
  'claim',
  'yield',
  'send',
  'stellar-token',
] as const;
export type FormDraftKeyPrefix = (typeof FormDraftWithSendPrefixKeyValues)[number];

export const FormDraftPrefixKeyValues = FormDraftWithSendPrefixKeyValues.filter(
  (prefix): prefix is Exclude<FormDraftKeyPrefix, 'send'> => prefix !== 'send',
);
