// What of app.json depends on the build: phones have to know beforehand whose links the app opens.
module.exports = ({ config }) => {
  const page = process.env.EXPO_PUBLIC_CONNECT_SERVICE_URL;
  if (!page) return config; // the simulators hand links over by themselves
  const { hostname, pathname } = new URL(page);
  const pathPrefix = `${pathname.replace(/\/$/, '')}/`;
  return {
    ...config,
    android: {
      ...config.android,
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          data: [{ scheme: 'https', host: hostname, pathPrefix }],
          category: ['BROWSABLE', 'DEFAULT'],
        },
      ],
    },
    ios: { ...config.ios, associatedDomains: [`applinks:${hostname}`] },
  };
};
