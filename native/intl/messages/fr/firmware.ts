import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Mettez à jour votre Korvel', install: 'Installez le firmware' },
    subtitle: 'Cela prend quelques minutes, et rien d’autre n’est possible pendant ce temps.',
    list: {
      item1: {
        update: 'La mise à jour prend environ deux minutes.',
        install: 'L’installation prend environ deux minutes.',
      },
      item2: '<b>Ne débranchez pas</b> votre Korvel, et laissez cet écran ouvert.',
      item3: {
        update: 'Votre portefeuille <b>reste sur l’appareil</b>, et vos cryptos là où elles sont.',
        install: 'L’appareil n’accepte <b>que le firmware signé par son fabricant</b>.',
      },
    },
    updateButton: 'Mettre à jour',
    installButton: 'Installer',
    cancelButton: 'Pas maintenant',
  },
  firmwareUpdateScreen: {
    updateFirmware: 'Mettre à jour le firmware',
    skipButton: 'Pas maintenant',
  },
  seedBottomSheet: {
    title: 'Avez-vous la sauvegarde de votre portefeuille ?',
    description:
      'Une mise à jour laisse votre portefeuille tel quel. Si malgré tout quelque chose tourne mal, seule la sauvegarde permet de le retrouver.',
    continueButton: 'Je l’ai',
    checkBackupButton: 'Vérifier d’abord ma sauvegarde',
  },
  changelog: {
    button: 'Nouveautés',
    title: 'Nouveautés',
    unknown: 'On ne sait rien de cette version.',
  },
  installation: {
    keepConnected:
      'Laissez votre Korvel connecté et cet écran ouvert. En cas d’interruption, relancez l’installation : rien n’est perdu.',
    loading: { title: 'Récupération du firmware', subtitle: 'Cela prend un instant.' },
    confirming: {
      title: 'Continuez sur votre Korvel',
      subtitle: 'Son écran vous demande de confirmer.',
    },
    disconnecting: {
      title: 'Débranchez votre Korvel',
      subtitle: 'L’installation commence quand vous le reconnectez.',
    },
    reconnecting: {
      title: 'Maintenez les deux boutons et branchez-le',
      subtitle: 'Relâchez quand son écran indique le mode bootloader.',
    },
    installing: { title: 'Installation du firmware {version}', subtitle: '{progress} %' },
    installingOnTheWay: {
      title: 'Préparation de votre Korvel',
      subtitle: '{progress} %. Une autre installation suivra.',
    },
    restarting: { title: 'Votre Korvel redémarre', subtitle: 'Cela prend un instant.' },
    finished: { title: 'Le nouveau firmware est installé', subtitle: 'Votre Korvel est à jour.' },
    cancelled: { title: 'Rien n’a été installé', subtitle: 'Votre Korvel est tel qu’il était.' },
    failed: {
      disconnected: {
        title: 'Votre Korvel a été déconnecté',
        subtitle: 'Reconnectez-le, puis réessayez. Rien n’est perdu.',
      },
      other: {
        title: 'Le firmware n’a pas été installé',
        subtitle: 'Vos cryptos sont en sécurité. Réessayez, si possible avec un autre câble.',
      },
    },
  },
  stuck: {
    button: 'Plus rien ne se passe ?',
    title: 'L’installation est-elle bloquée ?',
    question:
      'Regardez votre Korvel. Tant qu’une barre avance sur son écran, tout va bien, même si c’est long.',
    next: 'Elle n’avance pas',
    tips: {
      wait: 'Attendez encore deux minutes : certaines étapes n’affichent rien.',
      reconnect:
        'Débranchez ensuite votre Korvel et reconnectez-le, avec un autre câble si vous en avez un.',
      again: 'Relancez l’installation. Rien n’est perdu.',
    },
  },
  changeLanguage: {
    success: 'Votre Korvel parle maintenant {languageName}',
    failure: {
      title: 'La langue n’a pas été changée',
      description:
        'Laissez votre Korvel connecté, puis réessayez. Si cela ne suffit pas, mettez à jour son firmware.',
    },
  },
} satisfies Translated<typeof english>;
