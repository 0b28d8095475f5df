import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Connectez et déverrouillez votre Korvel',
    status: 'En attente de votre Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Allumez et déverrouillez votre Korvel',
    status: 'En attente de votre Korvel',
  },
  otherDeviceConnected: 'Connectez « {device} ». L’appareil connecté en est un autre.',
  pinScreen: { title: 'Saisissez votre code PIN sur votre Korvel' },
  pinKeypad: {
    title: {
      current: 'Saisissez votre code PIN',
      'new': 'Choisissez un nouveau code PIN',
      confirm: 'Saisissez encore le nouveau code PIN',
    },
    subtitle: 'Votre Korvel montre où se trouve chaque chiffre. Appuyez ici aux mêmes endroits.',
    key: 'Place {place}',
    delete: 'Effacer le dernier chiffre',
    submit: 'Valider',
  },
  wrongPin: {
    title: 'Ce n’est pas votre code PIN',
    description:
      'Votre Korvel s’efface après trop de codes PIN erronés à la suite. La sauvegarde de votre portefeuille permet alors de tout retrouver.',
  },
  crossroadsScreen: {
    title: 'Comment voulez-vous connecter votre Korvel ?',
    bluetooth: { title: 'Sans fil', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Avec un câble', subtitle: 'Tous les modèles' },
  },
  helpModal: {
    title: 'Il ne se connecte pas ?',
    removeButton: 'Retirer un appareil de l’app',
    pairing: { settings: { goToSettingsButton: 'Ouvrir les réglages Bluetooth' } },
    cable: {
      unlock: 'Déverrouillez l’appareil s’il affiche un cadenas.',
      rightCable: 'Prenez le câble fourni : beaucoup d’autres ne font que charger.',
      otherApps: 'Fermez les autres applications qui utilisent l’appareil.',
    },
    bluetooth: {
      near: 'Gardez l’appareil près du téléphone, écran allumé.',
      switchedOn: 'Activez le Bluetooth sur les deux.',
      pairAgain:
        'Si le téléphone voit l’appareil mais qu’il ne se connecte pas, retirez-le dans les réglages Bluetooth du téléphone et associez-le à nouveau.',
    },
  },
} satisfies Translated<typeof english>;
