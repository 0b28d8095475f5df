import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Verbinden und entsperren Sie Ihren Korvel',
    status: 'Warten auf Ihren Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Schalten Sie Ihren Korvel ein und entsperren Sie ihn',
    status: 'Warten auf Ihren Korvel',
  },
  otherDeviceConnected: 'Verbinden Sie „{device}“. Das verbundene Gerät ist ein anderes.',
  pinScreen: { title: 'Geben Sie Ihre PIN auf dem Korvel ein' },
  pinKeypad: {
    title: {
      current: 'Geben Sie Ihre PIN ein',
      'new': 'Wählen Sie eine neue PIN',
      confirm: 'Geben Sie die neue PIN noch einmal ein',
    },
    subtitle: 'Ihr Korvel zeigt, wo jede Ziffer steht. Drücken Sie hier dieselben Stellen.',
    key: 'Stelle {place}',
    delete: 'Die letzte Ziffer löschen',
    submit: 'Eingeben',
  },
  wrongPin: {
    title: 'Das ist nicht Ihre PIN',
    description:
      'Nach zu vielen falschen PINs hintereinander löscht sich Ihr Korvel. Ihr Wallet-Backup bringt dann alles zurück.',
  },
  crossroadsScreen: {
    title: 'Wie möchten Sie Ihren Korvel verbinden?',
    bluetooth: { title: 'Ohne Kabel', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Mit einem Kabel', subtitle: 'Alle Modelle' },
  },
  helpModal: {
    title: 'Verbindet er sich nicht?',
    removeButton: 'Ein Gerät aus der App entfernen',
    pairing: { settings: { goToSettingsButton: 'Bluetooth-Einstellungen öffnen' } },
    cable: {
      unlock: 'Entsperren Sie das Gerät, wenn es ein Schloss zeigt.',
      rightCable: 'Nehmen Sie das mitgelieferte Kabel: Viele andere laden nur.',
      otherApps: 'Schließen Sie andere Apps, die das Gerät benutzen.',
    },
    bluetooth: {
      near: 'Halten Sie das Gerät nah am Telefon und seine Anzeige eingeschaltet.',
      switchedOn: 'Schalten Sie Bluetooth auf beiden ein.',
      pairAgain:
        'Wenn das Telefon das Gerät aufführt, es sich aber nicht verbindet, entfernen Sie es in den Bluetooth-Einstellungen des Telefons und koppeln Sie es neu.',
    },
  },
} satisfies Translated<typeof english>;
