import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Vérifiez votre sauvegarde',
      title: 'Vos mots sont-ils justes ?',
      description:
        'Un seul mot faux, et la sauvegarde ne vaut rien. Mieux vaut le savoir maintenant.',
    },
    step2: {
      callout: 'Sur l’appareil uniquement',
      title: 'Prenez votre carte',
      description:
        'Saisissez les mots sur votre Korvel. Il les compare à son portefeuille, et ce téléphone ne les connaît jamais.',
      startButton: 'Commencer sur l’appareil',
    },
  },
  checkBackupScreen: {
    title: 'Saisissez vos mots sur votre Korvel',
    disconnected: 'Connectez votre Korvel pour continuer',
    stopped: 'La vérification n’est pas terminée',
  },
  checkBackupSuccessScreen: { title: 'Votre sauvegarde est juste' },
  checkBackupRecapScreen: {
    callout: 'À retenir',
    title: 'Remettez la carte en lieu sûr',
    description: 'Regardez-la une fois par an, pour être sûr qu’elle reste lisible.',
  },
  checkBackupFailScreen: {
    title: 'Ce ne sont pas les mots de ce portefeuille',
    subtitle: 'Peut-être avez-vous mal lu un mot, interverti deux mots ou pris une autre carte.',
    helpButton: 'Je ne trouve pas l’erreur',
  },
  checkBackupSupportScreen: {
    title: 'Nous vous aidons',
    description:
      'Vos cryptos sont en sécurité tant que vous avez l’appareil. Ne dites jamais vos mots à personne, pas même à nous.',
    button: 'Nous écrire',
  },
} satisfies Translated<typeof english>;
