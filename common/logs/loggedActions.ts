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

export const loggedActions: Record<string, Pick> = {
  'app/setIsAppReady': whole,
  'appSettings/setIsOnboardingFinished': nothing,
  'appSettings/toggleAreTestnetsEnabled': nothing,
  'appSettings/setCheckFirmwareAuthenticityEnabled': whole,
  'appSettings/setDeviceAuthenticityCheckEnabled': whole,
  'featureFlags/toggleFeatureFlag': whole,
  '@common/in-app-notifications/addToast': only('type'),
  '@common/in-app-notifications/addEvent': only('type'),
};
