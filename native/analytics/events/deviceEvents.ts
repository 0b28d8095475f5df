/*
 * Declares the reports on connecting, setting up, updating and ejecting devices, and on the backup
 * check and the passphrase flow. `defineEvent` ties a name from `EventType` to a sentence on when
 * it is sent and, where there is more to tell, to a map of attributes whose helpers say what value
 * fits. Nothing is sent from here: the sender reports an event's name with a payload of these
 * attributes. Value descriptions that several events need stand in shared constants, so changing
 * one changes all events that use it.
 */
import {
  count,
  defineEvent,
  flag,
  oneOf,
  optional,
  orNull,
  text,
  version,
} from '@velto-common/analytics';
import { EventType } from './eventTypes';

/**
 * Events take this by shorthand, which makes the constant's name the attribute's key as well:
 * another name here would rename what is reported.
 */
const osName = text('android or ios');
/**
 * Reported as `deviceModel` by the connection and setup events but as `model` by the firmware
 * updates, so a query over both has to look for two keys.
 */
const deviceModel = text('internal model code');

export const autoEjectModalEvent = defineEvent(
  EventType.AutoEjectModal,
  'The auto-eject question at the first disconnection of a device is answered',
  { value: oneOf('enable', 'skip') },
);

/**
 * What the device did not tell goes in as null. `isBitcoinOnly` and `connectionType` have no such
 * way out and need a real value for every connection.
 */
export const deviceConnectEvent = defineEvent(
  EventType.DeviceConnect,
  'A device has been connected and authorized',
  {
    mode: orNull(oneOf('normal', 'bootloader', 'initialize', 'seedless')),
    firmwareVersion: orNull(version()),
    pinProtection: orNull(flag()),
    deviceModel: orNull(deviceModel),
    isBitcoinOnly: flag(),
    deviceLanguage: orNull(text()),
    connectionType: oneOf('cable', 'bluetooth'),
  },
);

export const deviceSettingsAuthenticityCheckEvent = defineEvent(
  EventType.DeviceSettingsAuthenticityCheck,
  'An authenticity check from the device settings ends',
  { result: oneOf('successful', 'compromised', 'cancelled', 'failed') },
);

export const deviceSettingsCheckBackupEnteredEvent = defineEvent(
  EventType.DeviceSettingsCheckBackupEntered,
  'The backup check is opened',
);

/**
 * The result screens are among the locations, so an exit does not by itself mean that the check
 * had no verdict; the finished event tells that.
 */
export const deviceSettingsCheckBackupExitedEvent = defineEvent(
  EventType.DeviceSettingsCheckBackupExited,
  'The backup check is left before its end',
  {
    location: oneOf(
      'CheckBackup',
      'CheckBackupSuccess',
      'CheckBackupFail',
      'CheckBackupSupport',
      'CheckBackupTutorial',
    ),
  },
);

export const deviceSettingsCheckBackupFinishedEvent = defineEvent(
  EventType.DeviceSettingsCheckBackupFinished,
  'The backup check on the device reaches a verdict',
  { success: flag() },
);

export const deviceSettingsCheckBackupSupportEvent = defineEvent(
  EventType.DeviceSettingsCheckBackupSupport,
  'The support screen of the backup check gains focus',
);

export const deviceSettingsPinProtectionChangeEvent = defineEvent(
  EventType.DeviceSettingsPinProtectionChange,
  'A PIN button of the device settings is tapped',
  { action: oneOf('enable', 'change', 'disable') },
);

/**
 * The duration is in milliseconds here but in seconds for firmware updates: three minutes are
 * 180000 in this event and 180 in those. The three flags are required, so a step that was not
 * skipped has to be reported as false rather than left out.
 */
export const deviceSetupCompletedEvent = defineEvent(
  EventType.DeviceSetupCompleted,
  'A device has been set up',
  {
    osName,
    deviceModel,
    duration: optional(count('milliseconds')),
    seed: optional(text('created or recovered')),
    firmware: optional(text('what was done to it')),
    seedType: optional(text('kind of backup')),
    recoveryStepBack: flag(),
    wasBackupSkipped: flag(),
    wasPinSkipped: flag(),
  },
);

export const deviceSetupInfoEvent = defineEvent(
  EventType.DeviceSetupInfo,
  'An information link is opened while a device is set up',
  { location: oneOf('untrustedReseller', 'securitySeal') },
);

/**
 * `untrustedReseller` and `securitySeal` are also locations of the setup info event. There they
 * mean that a link was opened, here that the user raised a concern, so the event's name is needed
 * to tell them apart.
 */
export const deviceSetupSecurityCheckEvent = defineEvent(
  EventType.DeviceSetupSecurityCheck,
  'A concern about a new device is reported',
  {
    location: oneOf(
      'deviceLooksDifferent',
      'firmwareAlreadyInstalled',
      'untrustedReseller',
      'plasticWrap',
      'securitySeal',
      'packaging',
    ),
  },
);

export const deviceSetupStartedEvent = defineEvent(
  EventType.DeviceSetupStarted,
  'Setting up or restoring a device begins',
  { osName, deviceModel },
);

export const ejectDeviceClickEvent = defineEvent(
  EventType.EjectDeviceClick,
  'A device is ejected in the app',
  { origin: oneOf('deviceManager', 'deviceNotReadyModal') },
);

/**
 * Spread into the four firmware update events, so that a start can be compared with its outcome
 * key by key. A device without firmware has `none` as both its old version and its old type; the
 * target type has no `none`.
 */
const firmwareUpdateAttributes = {
  model: deviceModel,
  fromBootloaderVersion: text('dotted'),
  fromFwVersion: text('dotted, or none'),
  toFwVersion: text('dotted'),
  fromFwType: oneOf('bitcoin-only', 'universal', 'none'),
  toFwType: oneOf('bitcoin-only', 'universal'),
  location: orNull(oneOf('settings', 'onboarding')),
};

export const firmwareFirmwareUpdateCancelEvent = defineEvent(
  EventType.FirmwareFirmwareUpdateCancel,
  'A firmware update is cancelled',
  firmwareUpdateAttributes,
);

/**
 * Sent for failures too, so `error` is the attribute that tells a good end from a bad one. A
 * cancelled update has an event of its own.
 */
export const firmwareFirmwareUpdateFinishedEvent = defineEvent(
  EventType.FirmwareFirmwareUpdateFinished,
  'A firmware update ends, well or badly',
  { ...firmwareUpdateAttributes, duration: count('seconds'), error: orNull(text()) },
);

export const firmwareFirmwareUpdateStartedEvent = defineEvent(
  EventType.FirmwareFirmwareUpdateStarted,
  'A firmware update is started or tried again',
  { ...firmwareUpdateAttributes, startType: oneOf('normal', 'retry') },
);

/**
 * Marks a step of the help and not an end of the update, which has its own events for finishing
 * and cancelling.
 */
export const firmwareFirmwareUpdateStuckedEvent = defineEvent(
  EventType.FirmwareFirmwareUpdateStucked,
  'A step of the help for a stuck update is reached',
  {
    ...firmwareUpdateAttributes,
    duration: count('seconds'),
    stuckedType: oneOf('buttonVisible', 'modalPart1', 'modalPart2'),
  },
);

export const onboardingCompletedEvent = defineEvent(
  EventType.OnboardingCompleted,
  'The last screen of the onboarding is left',
  { analyticsPermission: flag() },
);

/**
 * The passphrase events up to the retry never carry the passphrase itself. Most have no attributes
 * at all; the exit adds a route name and the finished flow a flag for an empty wallet.
 */
export const passphraseAddHiddenWalletEvent = defineEvent(
  EventType.PassphraseAddHiddenWallet,
  'A hidden wallet was created',
);
export const passphraseArticleOpenedEvent = defineEvent(
  EventType.PassphraseArticleOpened,
  'The article on passphrases is opened',
);
export const passphraseDuplicateEvent = defineEvent(
  EventType.PassphraseDuplicate,
  'The passphrase belongs to a wallet that is open already',
);
export const passphraseEnterInAppEvent = defineEvent(
  EventType.PassphraseEnterInApp,
  'A passphrase is entered in the app',
);
export const passphraseEnterOnKorvelEvent = defineEvent(
  EventType.PassphraseEnterOnKorvel,
  'Entering the passphrase on the device is chosen',
);
export const passphraseExitEvent = defineEvent(
  EventType.PassphraseExit,
  'The passphrase flow is left before a wallet is added',
  { screen: text('its route name') },
);
export const passphraseFlowFinishedEvent = defineEvent(
  EventType.PassphraseFlowFinished,
  'The passphrase flow ends with a new hidden wallet',
  { isEmptyWallet: flag() },
);
export const passphraseMismatchEvent = defineEvent(
  EventType.PassphraseMismatch,
  'The passphrase that confirms an empty wallet differs from the first',
);
export const passphraseTryAgainEvent = defineEvent(
  EventType.PassphraseTryAgain,
  'The user goes back to the first passphrase entry',
);

export const switcherEvent = defineEvent(EventType.Switcher, 'The device switcher is used', {
  action: oneOf('connectDeviceButton', 'portfolioTracker', 'deviceSettings'),
});

export const unsupportedDeviceEvent = defineEvent(
  EventType.UnsupportedDevice,
  'The main button of an unsupported-device alert is pressed',
  { deviceState: oneOf('unsupportedFirmware', 'noSeed', 'bootloaderMode', 'noSeedWithFirmware') },
);
