import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Créez une connexion sûre',
    subtitle:
      'Votre Korvel affiche un code. Une fois saisi ici, personne d’autre ne pourra parler à votre Korvel.',
    help: {
      title: 'Pourquoi associer ?',
      description:
        'Un appareil sans fil peut être atteint de loin. Le code prouve que vous l’avez en main, et tout ce qu’il dit à ce téléphone est ensuite chiffré.',
    },
  },
  codeEntry: {
    title: 'Saisissez le code de votre Korvel',
    subtitle: 'Il est maintenant sur l’écran de votre appareil.',
    label: 'Six chiffres',
    refused:
      'Ce n’est pas le code qu’affiche votre Korvel. Vous en aurez un nouveau au prochain essai.',
  },
  pairingSuccess: { title: 'Votre Korvel et ce téléphone se connaissent' },
  autoconnect: {
    title: 'Se connecter sans demander ?',
    description:
      'Votre Korvel peut désormais faire confiance à ce téléphone et se connecter sans confirmation. Les paiements restent à confirmer sur l’appareil.',
    turnOnButton: 'Activer',
    noThanksButton: 'Non, merci',
  },
} satisfies Translated<typeof english>;
