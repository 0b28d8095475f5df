import { defineConfig } from 'vitest/config';

// What imports `react-native` must pass through the bundler, so that the alias below reaches it.
const usesReactNative = [
  /react-native/,
  /@gorhom\//,
  /@shopify\//,
  /node_modules\/expo/,
  /@react-navigation\//,
];

// Walks drive the built app in a real browser; `npm test` builds it first and sets this.
const areWalks = process.env.VELTO_WEB_ROOT !== undefined;
const rooms = '{packages,networks,common,native,app,simulators,scripts}';

export default defineConfig({
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    tsconfigPaths: true,
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: /^react-native-reanimated$/,
        replacement: `${import.meta.dirname}/tests/reanimated.ts`,
      },
      // What its modules need of it; the rest wants a development server.
      { find: /^expo$/, replacement: 'expo-modules-core' },
      { find: /^@shopify\/flash-list$/, replacement: 'react-native-web/dist/exports/FlatList' },
    ],
    // The other door of such libraries is CommonJS, and asks past the alias for the phone's sources.
    mainFields: ['module', 'main'],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
  },
  test: {
    environment: 'node',
    include: [`${rooms}/**/*.${areWalks ? 'walk.ts' : 'test.{ts,tsx}'}`],
    setupFiles: ['./tests/setup.ts'],
    server: { deps: { inline: usesReactNative } },
    // Far more than anything takes: a busy machine is no fault. Of itself a poll gives up after a second.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    expect: { poll: { timeout: areWalks ? 60_000 : 20_000 } },
    maxWorkers: areWalks ? 4 : undefined,
    // The last net where nobody is there to look: `npm test` names the walks that needed it.
    retry: areWalks && process.env.CI ? 1 : 0,
    // WalletConnect's library can't bear that both sides end a session at once; nothing comes of it. Nor does anything come
    // of modules that were still being loaded as a short test ended.
    onUnhandledError: ({ message }) =>
      !/Record was recently deleted|after the environment was torn down/.test(message ?? ''),
  },
});
