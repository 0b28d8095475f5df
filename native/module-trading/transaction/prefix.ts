export const TRADING_MODULE_PREFIX = '@velto-native/module-trading';
