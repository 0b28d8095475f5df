/** A text in several languages, by language. */
export type MessageContent = Partial<Record<string, string>>;

/** One version range, alternatives, or "!" for never. */
export type RangeValue = string | string[];

export type DeviceCondition = {
  model: string;
  vendor: string;
  variant: string;
  firmwareRevision: string;
  firmware?: RangeValue;
  bootloader?: RangeValue;
  khpProperties?: {
    internalModel?: string;
    modelVariant?: number;
    protocolVersionMajor?: number;
    protocolVersionMinor?: number;
    pairingMethods?: string[];
  };
};

type Ranges<Name extends string> = Partial<Record<Name, RangeValue>>;

/** When an entry applies. A part that is absent places no demand. */
export type MessageCondition = {
  duration?: { from: string; to: string };
  environment?: Ranges<'desktop' | 'web' | 'mobile'> & { revision?: string };
  os?: Ranges<'macos' | 'linux' | 'windows' | 'android' | 'ios' | 'chromeos'>;
  browser?: Ranges<'firefox' | 'chrome' | 'chromium'>;
  transport?: Ranges<string>;
  settings?: Record<string, boolean>[];
  devices?: DeviceCondition[];
  countryCodes?: string[];
};

export type MessageCta = { action: string; link?: string; label?: MessageContent };

/** Where a message is shown. */
export type MessageCategory = 'banner' | 'context' | 'feature' | 'killswitch';

/** A switch that the maker can turn from afar, with parameters whose form the feature knows. */
export type MessageSystemFeature = {
  domain: string;
  flag: boolean;
  payload?: Record<string, unknown>;
  timeoutThresholdsPerModel?: Record<string, unknown>;
};

export type MessageSystemMessage = {
  id: string;
  /** The higher one is shown first, and decides where two set the same switch. */
  priority?: number;
  dismissible?: boolean;
  category: MessageCategory | MessageCategory[];
  variant?: string;
  content?: MessageContent;
  cta?: MessageCta;
  /** The places of a context message. */
  context?: { domain: string | string[] };
  feature?: MessageSystemFeature[];
};

export type ExperimentGroup = { variant: string; percentage: number };
export type MessageSystemExperiment = { id: string; groups: ExperimentGroup[] };

export type MessageEntry = { conditions: MessageCondition[]; message: MessageSystemMessage };
export type ExperimentEntry = {
  conditions: MessageCondition[];
  experiment: MessageSystemExperiment;
};

export type MessageSystemConfig = {
  version: 1;
  /** Grows with every publication: an older one is a replay. */
  sequence: number;
  messages: MessageEntry[];
  experiments: ExperimentEntry[];
};

export type CategorizedMessages = Record<MessageCategory, MessageSystemMessage[]>;

/** What the conditions read of a device. */
export type ConditionDevice = {
  features?: {
    internal_model?: string | null;
    vendor?: string | null;
    revision?: string | null;
    major_version: number;
    minor_version: number;
    patch_version: number;
    bootloader_mode?: boolean | null;
    fw_major?: number | null;
    fw_minor?: number | null;
    fw_patch?: number | null;
  } | null;
  firmwareType?: string;
  khp?: {
    properties?: {
      internal_model?: string;
      model_variant?: number;
      protocol_version_major?: number;
      protocol_version_minor?: number;
      pairing_methods?: readonly (string | number)[];
    } | null;
  } | null;
};

export type ConditionContext = {
  device?: ConditionDevice;
  transports?: { type?: string; version?: string }[];
  settings: { tor: boolean; enabledNetworks: readonly string[] };
  countryCode?: string | null;
};
