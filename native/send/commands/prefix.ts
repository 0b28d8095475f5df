export const SEND_MODULE_PREFIX = '@velto-native/send';
