/*
 * Declares the reports on settings, the demo questionnaire, feedback cards, screen changes and a
 * few buttons. As with the device events, a definition joins a name, a sentence on when it is sent
 * and the attributes that go along, and the sending is done elsewhere. `oneOf` lists the values
 * that fit, while `text` leaves them open and can just describe them in a note.
 */
import { count, defineEvent, flag, oneOf, optional, text, texts } from '@velto-common/analytics';
import { EventType } from './eventTypes';

/**
 * Shared by both feedback events, so that a rating and a submitted card can be grouped by the same
 * category, context and provider.
 */
const feedbackAttributes = {
  category: oneOf('trade', 'yield'),
  context: optional(text('trade type or yield flow')),
  provider: optional(text('provider or vault id')),
};

export const biometricsChangeEvent = defineEvent(
  EventType.BiometricsChange,
  'The biometric lock is turned on or off',
  { enabled: flag(), origin: oneOf('bottomSheet', 'settingsToggle') },
);
export const coinEnablingInitStateEvent = defineEvent(
  EventType.CoinEnablingInitState,
  'The networks chosen at the first connection of a device are enabled',
  { enabledNetworks: texts() },
);

export const demoAccountQuestionnaireDashboardEvent = defineEvent(
  EventType.DemoAccountQuestionnaireDashboard,
  'The questionnaire is opened from the dashboard',
);
/**
 * `dashboard` is the one option that is not an article, so it has to be left out when opened
 * articles are counted.
 */
export const demoAccountQuestionnaireLinksEvent = defineEvent(
  EventType.DemoAccountQuestionnaireLinks,
  'An article of the questionnaire is opened, or the dashboard',
  { option: oneOf('hardwareWallet', 'korvelSecurity', 'ZN7', 'dashboard') },
);
export const demoAccountQuestionnaireQuestionEvent = defineEvent(
  EventType.DemoAccountQuestionnaireQuestion,
  'A question is answered',
  {
    option: oneOf(
      'considering',
      'ad',
      'friend',
      'explore',
      'transaction',
      'hardwareWallet',
      'none',
    ),
    question: oneOf('reason', 'veltoAction'),
  },
);
export const demoAccountQuestionnaireStartEvent = defineEvent(
  EventType.DemoAccountQuestionnaireStart,
  'The questionnaire is started',
);

export const emptyDashboardActionEvent = defineEvent(
  EventType.EmptyDashboardAction,
  'An action of the empty dashboard is picked',
  { action: oneOf('syncCoins', 'connectDevice') },
);
export const feedbackRatingSelectedEvent = defineEvent(
  EventType.FeedbackRatingSelected,
  'A rating is picked in a feedback card',
  { rating: count('1 (worst) to 5'), ...feedbackAttributes },
);
/**
 * Carries no rating: the number from 1 to 5 is known from the rating event alone.
 */
export const feedbackSentEvent = defineEvent(
  EventType.FeedbackSent,
  'A feedback card is submitted',
  feedbackAttributes,
);
export const referralButtonPressEvent = defineEvent(
  EventType.ReferralButtonPress,
  'The referral button is pressed',
);
/**
 * Both names are free text, so renaming a route starts a new value in the reports without any
 * change here.
 */
export const screenChangeEvent = defineEvent(EventType.ScreenChange, 'Another screen is shown', {
  previousScreen: text('route name'),
  currentScreen: text('route name'),
});

export const settingsAutoEjectToggleEvent = defineEvent(
  EventType.SettingsAutoEjectToggle,
  'Auto-eject is switched',
  { enabled: flag() },
);
export const settingsChangeBtcUnitEvent = defineEvent(
  EventType.SettingsChangeBtcUnit,
  'The bitcoin unit is changed',
  { bitcoinUnit: text('BTC or sat') },
);
export const settingsChangeCoinBackendEvent = defineEvent(
  EventType.SettingsChangeCoinBackend,
  'The backends of a network are confirmed',
  { symbol: text(), type: text('default, or the kind of custom backend') },
);
/**
 * `value` is the state after the switch: true for a network that was just enabled. One report
 * names one network, unlike the list sent at the first connection of a device.
 */
export const settingsChangeCoinEnabledEvent = defineEvent(
  EventType.SettingsChangeCoinEnabled,
  'A network is enabled or disabled',
  { symbol: text(), value: flag() },
);
/**
 * Lower case means `usd` and not `USD`; mixed spellings would count as two currencies.
 */
export const settingsChangeCurrencyEvent = defineEvent(
  EventType.SettingsChangeCurrency,
  'Another fiat currency is chosen',
  { localCurrency: text('lower case') },
);
export const settingsChangeThemeEvent = defineEvent(
  EventType.SettingsChangeTheme,
  'Another colour scheme is chosen',
  { theme: oneOf('standard', 'dark', 'system') },
);
/**
 * The enable and disable thunks report this by its name. A no has to be sent with `force`, since
 * reporting is being switched off at that moment.
 */
export const settingsDataPermissionEvent = defineEvent(
  EventType.SettingsDataPermission,
  'Analytics is allowed or forbidden; forbidding is the last report',
  { analyticsPermission: flag() },
);
export const settingsDiscreetToggleEvent = defineEvent(
  EventType.SettingsDiscreetToggle,
  'Discreet mode is switched',
  { discreetMode: flag() },
);
export const settingsNetworkReserveToggleEvent = defineEvent(
  EventType.SettingsNetworkReserveToggle,
  'The network-reserve protection is switched',
  { enabled: flag() },
);
/**
 * A list of one for now: another experimental feature needs its name added here before it can be
 * reported.
 */
export const settingsToggleExperimentalFeatureEvent = defineEvent(
  EventType.SettingsToggleExperimentalFeature,
  'An experimental feature is switched',
  { feature: oneOf('slip24'), value: flag() },
);
