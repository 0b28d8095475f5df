import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Ouvrir Velto',
  overlay: {
    title: 'Velto est verrouillé',
    subtitle: 'Présentez encore votre doigt ou votre visage. Le code du téléphone l’ouvre aussi.',
    unlock: 'Déverrouiller',
  },
  biometricsUnavailableAlert: {
    title: 'Votre téléphone ne vous connaît pas encore',
    description:
      'Enregistrez votre empreinte ou votre visage dans les réglages du téléphone. Vous pourrez ensuite activer le verrouillage.',
  },
} satisfies Translated<typeof english>;
