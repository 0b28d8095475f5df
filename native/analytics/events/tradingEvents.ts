/*
 * Declares the reports on trading, from entering its screens over quotes and form changes to the
 * status and success of a trade. The buy, sell and exchange flows each have an event for their
 * steps, which share the optional details of the selected quote. Most of the others serve all
 * three flows and tell them apart by `type`.
 */
import { defineEvent, flag, oneOf, optional, text } from '@velto-common/analytics';
import { EventType } from './eventTypes';

/**
 * For events where `type` means the kind of trade. Some events below use the same key for a wider
 * or a different list, so this constant does not fit everywhere.
 */
const tradeType = oneOf('buy', 'sell', 'exchange');

/** Sent when a quote is selected and its coin is known. */
const quoteDetails = {
  cryptoLabel: optional(text()),
  cryptoNetworkSymbol: optional(text()),
  cryptoContractAddress: optional(text('not for a network coin')),
  countryOfResidence: optional(text()),
  exchangeName: optional(text()),
};

/**
 * The buy steps are a closed list, while the sell and exchange steps are free text. Retrying is an
 * action of those two flows and not of this one.
 */
export const tradingBuyEvent = defineEvent(EventType.TradingBuy, 'A step of the buy flow', {
  action: oneOf('continue', 'cancel', 'visit'),
  step: oneOf('buy-form', 'account-selection', 'buy-preview'),
  ...quoteDetails,
  paymentMethod: optional(text()),
});
export const tradingSellEvent = defineEvent(EventType.TradingSell, 'A step of the sell flow', {
  action: oneOf('continue', 'cancel', 'retry', 'visit'),
  step: text(),
  ...quoteDetails,
  receiveMethod: optional(text()),
});
export const tradingExchangeEvent = defineEvent(
  EventType.TradingExchange,
  'A step of the exchange flow',
  { action: oneOf('continue', 'cancel', 'retry', 'visit'), step: text(), ...quoteDetails },
);
export const tradingCompareOffersEvent = defineEvent(
  EventType.TradingCompareOffers,
  'The list of all offers is opened',
  { type: tradeType },
);
export const tradingConfirmTradeEvent = defineEvent(
  EventType.TradingConfirmTrade,
  'A quote is accepted',
  { type: tradeType },
);
/**
 * `type` is the place where the question was asked, not a kind of trade. The default country and
 * another one are told apart by the action; the country itself is not reported.
 */
export const tradingCountrySelectionEvent = defineEvent(
  EventType.TradingCountrySelection,
  'The country of residence is set or the question dismissed',
  {
    type: oneOf('settings', 'onboarding'),
    action: oneOf('submitDefault', 'submitCustom', 'cancel'),
  },
);
export const tradingExchangeIssueEvent = defineEvent(
  EventType.TradingExchangeIssue,
  'An issue is shown on the exchange preview',
  {
    issue: oneOf(
      'high-risk',
      'high-risk-with-price-impact',
      'slippage-too-low',
      'price-impact-warning',
      'price-impact-critical',
    ),
    isSimulation: flag(),
  },
);
export const tradingNavigateEvent = defineEvent(
  EventType.TradingNavigate,
  'The trading screens are entered from another screen',
  {
    action: oneOf('navigate', 'cancel'),
    type: tradeType,
    from: text('trade/buy, trade/sell and trade/exchange among others'),
    networkSymbol: optional(text()),
    contractAddress: optional(text()),
  },
);
/**
 * `type` mixes the three kinds of trade with the two places where the country is asked for. The
 * report says which parameter changed but not its new value.
 */
export const tradingParameterChangedEvent = defineEvent(
  EventType.TradingParameterChanged,
  'A parameter of a trading form is changed',
  {
    type: oneOf('buy', 'sell', 'exchange', 'settings', 'onboarding'),
    parameter: oneOf('fiat', 'cryptoFrom', 'cryptoTo', 'paymentMethod', 'provider', 'country'),
  },
);
export const tradingQuoteReceivedEvent = defineEvent(
  EventType.TradingQuoteReceived,
  'Quotes have arrived',
  { type: tradeType },
);
export const tradingStatusEvent = defineEvent(
  EventType.TradingStatus,
  'A watched trade moves to another step',
  {
    type: tradeType,
    status: oneOf(
      'waiting',
      'processing',
      'pending',
      'converting',
      'sending',
      'kyc',
      'success',
      'error',
    ),
  },
);
export const tradingSuccessEvent = defineEvent(
  EventType.TradingSuccess,
  'A trade completes and its detail is shown',
  { type: tradeType },
);
