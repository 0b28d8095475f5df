export default {
  prompt: 'Open Velto',
  overlay: {
    title: 'Velto is locked',
    subtitle: 'Show your finger or face once more. The phone’s own code opens it, too.',
    unlock: 'Unlock',
  },
  biometricsUnavailableAlert: {
    title: 'Your phone does not know you yet',
    description:
      'Set up your fingerprint or face in the settings of the phone. Then you can turn on the lock.',
  },
};
