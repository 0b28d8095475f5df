// The user can export the log and send it to support. So only what is listed here gets in, field by
// field: never a whole payload, and nothing that names an account, an address or a secret.

type Payload = Record<string, unknown>;
type Pick = (payload: Payload) => unknown;

const only =
  (...names: string[]): Pick =>
  (payload) =>
    Object.fromEntries(names.map((name) => [name, payload?.[name]]));
const whole: Pick = (payload) => payload;
const nothing: Pick = () => undefined;

type DeviceFeatures = { internal_model?: string; major_version?: number; minor_version?: number };

/** Which kind of device, never which one. */
function model(payload: Payload): unknown {
  const device = (payload.device ?? payload) as { features?: DeviceFeatures; mode?: string };
  const { internal_model, major_version, minor_version } = device.features ?? {};
  return {
    model: internal_model,
    firmware: `${major_version}.${minor_version}`,
    mode: device.mode,
  };
}

export const loggedActions: Record<string, Pick> = {
  'app/setIsAppReady': whole,
  'appSettings/setIsOnboardingFinished': nothing,
  'appSettings/toggleAreTestnetsEnabled': nothing,
  'appSettings/setCheckFirmwareAuthenticityEnabled': whole,
  'appSettings/setDeviceAuthenticityCheckEnabled': whole,
  'featureFlags/toggleFeatureFlag': whole,
  'transport-start': only('type', 'version', 'apiType'),
  'transport-error': only('apiType'),
  'device-connect': model,
  'device-connect_unacquired': nothing,
  'device-disconnect': model,
  '@common/wallet-core/blockchain/connected': only('symbol'),
  '@common/in-app-notifications/addToast': only('type'),
  '@common/in-app-notifications/addEvent': only('type'),
};
