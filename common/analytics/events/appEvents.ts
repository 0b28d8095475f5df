/*
 * Declares the events of onboarding, the guide, receiving, settings, labels, the connect popup,
 * WalletConnect and device connection. Each defineEvent call ties a wire name from EventType to a
 * map of attributes, and the compiler derives from that map the payload a report may carry.
 * Nothing is checked at run time, so limits that stand only in a description are for callers to
 * keep. Attributes that several events need are declared once, ahead of them, because the calls
 * run while the module loads.
 */
import { count, defineEvent, flag, oneOf, optional, text, texts } from '../definitions';
import { EventType } from './eventTypes';

/**
 * One definition shared by several events: a value added here is accepted by all of them at once.
 */
const platform = oneOf('mobile', 'desktop');

/**
 * `as const` keeps the literal names, which oneOf turns into the type of stepName. Without it the
 * type would widen to string and a misspelt step would compile.
 */
export const ONBOARDING_STEPS = [
  'security-check',
  'firmware',
  'khp-pairing',
  'authenticate-device',
  'tutorial',
  'create-or-recover',
  'backup-type',
  'recovery',
  'security',
  'set-pin',
  'final',
] as const;

/**
 * stepIndex is typed as a plain number, so the compiler accepts 0; counting from 1 is left to the
 * caller.
 */
export const onboardingStepViewedEvent = defineEvent(
  EventType.OnboardingStepViewed,
  'Another step of setting up a device comes into view',
  { stepName: oneOf(...ONBOARDING_STEPS), stepIndex: count('from 1'), platform },
);

export const onboardingFeedbackBannerClickedEvent = defineEvent(
  EventType.OnboardingFeedbackBannerClicked,
  'The feedback banner after setting up a device is followed or closed',
  { platform, origin: oneOf('postOnboardingDashboard'), action: oneOf('cta', 'close') },
);

export const onboardingRecoveryWarningCreateNewWalletEvent = defineEvent(
  EventType.OnboardingRecoveryWarningCreateNewWallet,
  'The recovery warning leads to a new wallet; no longer reported',
  { platform },
);

export const guideSupportChatOpenedEvent = defineEvent(
  EventType.GuideSupportChatOpened,
  'The support chat is opened from the offer to share system information',
  { systemInfoShared: flag(), platform },
);

/**
 * The types do not tie networkSymbols to the action: the compiler accepts it with another action,
 * and accepts "network-filter-select" without it.
 */
export const receiveEntryInteractionEvent = defineEvent(
  EventType.ReceiveEntryInteraction,
  'The entry sheet of the receive flow is used',
  { action: text(), networkSymbols: optional(texts('with "network-filter-select"')) },
);

export const settingsAppLogExportedEvent = defineEvent(
  EventType.SettingsAppLogExported,
  'The log is exported',
  { isRedacted: flag() },
);

/**
 * Without a third argument the attributes fall back to an empty object, so the payload has no
 * named fields.
 */
export const settingsDeviceChangeLabelEvent = defineEvent(
  EventType.SettingsDeviceChangeLabel,
  'The device is renamed',
);

export const settingsDeviceWipeEvent = defineEvent(
  EventType.SettingsDeviceWipe,
  'The device was wiped',
);

export const settingsGeneralLabelingEvent = defineEvent(
  EventType.SettingsGeneralLabeling,
  'Labels are stored in another way',
  { value: oneOf('off', 'legacy', 'velto-sync') },
);

export const settingsNetworkSearchUsedEvent = defineEvent(
  EventType.SettingsNetworkSearchUsed,
  'A network search begins',
  { platform, origin: oneOf('network-settings', 'add-networks', 'add-account') },
);

export const settingsNetworksExplorerEvent = defineEvent(
  EventType.SettingsNetworksExplorer,
  'The block explorer of a network is changed',
  { networkSymbol: text(), type: oneOf('custom', 'default') },
);

export const settingsTestnetNetworksToggleEvent = defineEvent(
  EventType.SettingsTestnetNetworksToggle,
  'Test networks are switched on or off',
  { enabled: flag() },
);

/**
 * Attribute keys are the payload's keys as they stand, so callers must write entity_type in snake
 * case.
 */
export const veltoSyncLabelCreatedEvent = defineEvent(
  EventType.VeltoSyncLabelCreated,
  'A label that is not empty is saved through labels sync',
  {
    entity_type: oneOf('wallet', 'account', 'receive_address', 'output'),
    network: optional(text('not for wallets')),
    action: oneOf('created', 'edited'),
  },
);

/**
 * Shared by the two popup events below, so a change here alters both payloads. The optional fields
 * may be left out when the outside application gives no such detail, but paramNames is required
 * and a call without parameters needs an empty list.
 */
const popupCallAttributes = {
  origin: text("the caller's URL"),
  method: text(),
  appName: optional(text()),
  appUrl: optional(text()),
  appEmail: optional(text()),
  npmVersion: optional(text()),
  connectionType: oneOf('desktop-ws', 'mcp', 'walletconnect', 'web', 'deeplink'),
  paramNames: texts('names of the parameters, never their values, sorted'),
};

export const connectPopupCallEvent = defineEvent(
  EventType.ConnectPopupCall,
  'A request of an outside application has run to its end',
  popupCallAttributes,
);

/**
 * The spread repeats the shared attributes and adds a required `error`, so a failure can be
 * compared with finished calls by the same fields.
 */
export const connectPopupErrorEvent = defineEvent(
  EventType.ConnectPopupError,
  'Such a request fails, other than by a device that reconnects or is switched',
  { ...popupCallAttributes, error: text() },
);

export const connectPopupInitEvent = defineEvent(
  EventType.ConnectPopupInit,
  'The app starts with the popup available to outside applications',
);

/**
 * One event covers both outcomes, told apart by `approved`; WalletConnect proposals have a
 * separate event for each.
 */
export const connectPopupPermissionsEvent = defineEvent(
  EventType.ConnectPopupPermissions,
  'Permissions of an outside application are approved or denied',
  { origin: text(), method: text(), approved: flag() },
);

export const walletConnectInitEvent = defineEvent(
  EventType.WalletConnectInit,
  'WalletConnect has been started',
);

export const walletConnectPairedEvent = defineEvent(
  EventType.WalletConnectPaired,
  'A WalletConnect application was paired',
);

/**
 * The compiler compares case too: "valid" is refused where "VALID" is expected.
 */
export const walletConnectProposalEvent = defineEvent(
  EventType.WalletConnectProposal,
  'A WalletConnect application asks to connect',
  { origin: text(), validation: oneOf('VALID', 'INVALID', 'UNKNOWN'), networks: texts() },
);

export const walletConnectProposalApprovedEvent = defineEvent(
  EventType.WalletConnectProposalApproved,
  'A connection was approved and its session saved',
  { origin: text() },
);

export const walletConnectProposalRejectedEvent = defineEvent(
  EventType.WalletConnectProposalRejected,
  'A connection was rejected',
  { origin: text() },
);

export const walletConnectSessionRequestEvent = defineEvent(
  EventType.WalletConnectSessionRequest,
  "A request was answered with the device's result",
  { origin: text(), chainId: text(), method: text() },
);

export const deviceConnectionDeviceFoundEvent = defineEvent(
  EventType.DeviceConnectionDeviceFound,
  'A device found nearby is connected, or its screen closed',
  { option: oneOf('connect', 'close') },
);

export const deviceConnectionDevicePairedEvent = defineEvent(
  EventType.DeviceConnectionDevicePaired,
  'Bluetooth pairing has succeeded',
);

/**
 * Spelt "canceled" with one l, unlike "cancelled" in the wallet events; the types refuse the other
 * spelling.
 */
export const deviceConnectionDeviceConfirmationEvent = defineEvent(
  EventType.DeviceConnectionDeviceConfirmation,
  'The encrypted connection of a device is confirmed or cancelled',
  { option: oneOf('finished', 'canceled') },
);
