// Whom a device's chips have to lead back to, and who no longer counts.
import { DeviceModelInternal } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import { settings } from '@korvel/settings';
import debugRootKeys from './debugRootKeys.json';

export type ProofType = 'optiga' | 'tropic' | 'mcu';

/** Public keys in hex, as certificates hold them. */
const Keys = Type.Array(Type.String());

const RootKeys = Type.Object({
  rootPubKeysOptiga: Keys,
  rootPubKeysTropic: Type.Optional(Keys),
  rootPubKeysMLDSA: Type.Optional(Keys),
});
type RootKeys = Static<typeof RootKeys>;

const ModelKeys = Type.Object({ ...RootKeys.properties, debug: Type.Optional(RootKeys) });
/** These models have no chip that could prove anything. */
const NoKeys = Type.Optional(Type.Undefined());

export const DeviceAuthenticityConfig = Type.Object({
  version: Type.Number(),
  [DeviceModelInternal.QA10]: NoKeys,
  [DeviceModelInternal.QB20]: NoKeys,
  [DeviceModelInternal.UNKNOWN]: NoKeys,
  [DeviceModelInternal.QC20]: ModelKeys,
  [DeviceModelInternal.QD31]: ModelKeys,
  [DeviceModelInternal.QE30]: ModelKeys,
  [DeviceModelInternal.QF30]: ModelKeys,
});
export type DeviceAuthenticityConfig = Static<typeof DeviceAuthenticityConfig>;

const BlacklistedKeys = Type.Object({ blacklistedCaPubKeys: Keys });

export const DeviceAuthenticityBlacklistConfig = Type.Object({
  version: Type.Number(),
  ...BlacklistedKeys.properties,
  debug: Type.Optional(BlacklistedKeys),
});
export type DeviceAuthenticityBlacklistConfig = Static<typeof DeviceAuthenticityBlacklistConfig>;

export const deviceAuthenticityBlacklistConfig: DeviceAuthenticityBlacklistConfig = {
  version: 1,
  blacklistedCaPubKeys: [],
  debug: { blacklistedCaPubKeys: [] },
};

/** The maker's keys come with the build, by model; without them only debug keys are known. */
export function getDeviceAuthenticityConfig(
  rootKeys: string = settings.deviceRootKeys,
): DeviceAuthenticityConfig {
  const given: Record<string, unknown> = rootKeys ? JSON.parse(rootKeys) : {};
  const ofModel = (model: DeviceModelInternal, debug: RootKeys) => ({
    rootPubKeysOptiga: [],
    ...(given[model] as object | undefined),
    debug,
  });
  const debug = { rootPubKeysOptiga: [debugRootKeys.optiga] };
  const config = {
    version: 1,
    QC20: ofModel(DeviceModelInternal.QC20, debug),
    QD31: ofModel(DeviceModelInternal.QD31, debug),
    QE30: ofModel(DeviceModelInternal.QE30, debug),
    QF30: ofModel(DeviceModelInternal.QF30, {
      ...debug,
      rootPubKeysTropic: [debugRootKeys.tropic],
      rootPubKeysMLDSA: [debugRootKeys.mcu],
    }),
  };
  Assert(DeviceAuthenticityConfig, config);
  return config;
}

const LISTS = {
  optiga: 'rootPubKeysOptiga',
  tropic: 'rootPubKeysTropic',
  mcu: 'rootPubKeysMLDSA',
} as const;

export function getRootPubKeys({
  proofType,
  config,
  deviceModel,
  allowDebugKeys,
}: {
  proofType: ProofType;
  config: DeviceAuthenticityConfig;
  deviceModel: string;
  allowDebugKeys?: boolean;
}): string[] {
  const keys = Object.hasOwn(DeviceModelInternal, deviceModel)
    ? config[deviceModel as DeviceModelInternal]
    : undefined;
  if (!keys) throw new Error(`Pubkeys for ${deviceModel} not found in config`);
  const list = LISTS[proofType];
  return [...(keys[list] ?? []), ...((allowDebugKeys && keys.debug?.[list]) || [])];
}

export const getCaPubKeyBlacklist = ({
  blacklistConfig: { blacklistedCaPubKeys, debug },
  allowDebugKeys,
}: {
  blacklistConfig: DeviceAuthenticityBlacklistConfig;
  allowDebugKeys?: boolean;
}): string[] => [
  ...(blacklistedCaPubKeys ?? []),
  ...((allowDebugKeys && debug?.blacklistedCaPubKeys) || []),
];
