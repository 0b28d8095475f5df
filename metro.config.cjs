const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Its module build declares an `Object` of its own, and what the bundler writes into the same module
// then calls that one.
const SHADOWS_GLOBALS = /^@sinclair\/typebox(\/|$)/;

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    SHADOWS_GLOBALS.test(name) ? { ...context, isESMImport: false } : context,
    name,
    platform,
  );

module.exports = config;
