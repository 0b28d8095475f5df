export default {
  review: { outputs: { cardanoFingerprintLabel: 'Fingerprint' } },
};
