// What a build for users can't do without: the defaults are keys for tests, whose private halves anybody has.
const KEYS = [
  'EXPO_PUBLIC_MESSAGE_CONFIG_KEY',
  'EXPO_PUBLIC_FIRMWARE_CONFIG_KEY',
  'EXPO_PUBLIC_DEFINITIONS_KEY',
  'EXPO_PUBLIC_PAYMENT_REQUEST_KEY',
  'EXPO_PUBLIC_DEVICE_ROOT_KEYS',
];

/** The names of the settings that this build lacks. */
exports.getMissingSettings = (env) =>
  env.EXPO_PUBLIC_BUILD_KIND === 'production' ? KEYS.filter((name) => !env[name]?.trim()) : [];
