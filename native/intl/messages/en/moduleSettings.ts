export default {
  items: {
    general: {
      title: 'General',
      networks: {
        title: 'Coins',
        more: '{networks} and {count, plural, one {# more} other {# more}}',
        none: 'Choose which coins to use',
      },
    },
  },
  networks: {
    title: 'Coins',
    subtitle: 'Velto looks for accounts of the coins that are on.',
    firstChoice: {
      title: 'Which coins do you use?',
      subtitle: 'Velto looks for your accounts of these. You can change this in the settings.',
    },
    tokens: '{tokens} and other tokens',
    testnets: 'Test networks: their coins have no value',
    nothingFound: 'No coin has this name',
    oneStaysOn: 'One coin has to stay on. Switch on another one first.',
    backendsOf: 'Servers of {network}',
  },
  advanced: { experimentalFeatures: { veltoSync: { title: 'Labels on all your phones' } } },
  experimental: {
    slip24: {
      title: 'Signed payment requests',
      description: 'Your Korvel checks who asks for a payment before you confirm it.',
    },
  },
};
