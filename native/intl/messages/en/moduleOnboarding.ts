export default {
  welcome: {
    title: 'Welcome to Velto',
    subtitle: 'The app for your Zenta.',
    keys: 'Your keys stay on your device. This app never sees them.',
    confirmation: 'Nothing is sent before you have confirmed it on the device.',
    networks: 'All your coins and tokens in one place.',
    start: 'Get started',
    terms: 'By continuing you accept the <terms>terms of use</terms>.',
  },
  analyticsConsent: {
    title: 'Help us make Velto better?',
    subtitle: 'With your permission, the app tells us what is used and what fails.',
    included: 'Which screens are opened, and errors',
    neverIncluded: 'Never your balances, addresses or transactions',
    changeable: 'You can change your mind in the settings',
    privacy: 'Read our <privacy>privacy policy</privacy>.',
    allow: 'Share usage data',
    decline: 'Don’t share',
  },
  biometrics: {
    title: 'Lock the app?',
    subtitle:
      'Your fingerprint or face opens it, so nobody else who holds your phone sees your balances.',
    turnOn: 'Turn on the lock',
    skip: 'Not now',
  },
};
