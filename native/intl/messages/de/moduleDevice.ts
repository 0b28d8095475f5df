import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Eine andere App benutzt Ihren Korvel',
    description: 'Er kann immer nur einer App antworten.',
    appendix: {
      bullet1: 'Beenden Sie, was Sie in der anderen App oder im anderen Browser-Tab gerade tun.',
      bullet2: 'Benutzen Sie Ihren Korvel dann hier. Die andere App verliert ihre Verbindung.',
    },
    button: 'Hier benutzen',
  },
  unsupportedFirmwareModal: {
    title: 'Die Firmware Ihres Korvel ist zu alt',
    description:
      'Ihre Coins sind sicher. Velto braucht eine neuere Firmware, um mit ihnen zu arbeiten.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'So aktualisieren Sie sie',
    lines: {
      '1': 'Öffnen Sie die Web-Version von Velto auf einem Computer.',
      '2': 'Verbinden Sie Ihren Korvel dort und installieren Sie das Update.',
      '3': 'Verbinden Sie ihn wieder hier.',
    },
  },
  noSeedWithFWModal: {
    title: 'Ihr Korvel kann eingerichtet werden',
    description:
      'Es ist noch kein Wallet darauf. Erstellen Sie eines in der Web-Version von Velto oder stellen Sie eines wieder her, und verbinden Sie den Korvel dann wieder hier.',
    primaryButton: 'Im Browser einrichten',
  },
  noSeedModal: {
    title: 'Richten Sie Ihren Korvel zuerst ein',
    description: 'Es sind noch keine Firmware und kein Wallet darauf.',
    appendix: {
      title: 'In der Web-Version von Velto',
      lines: {
        '1': 'Installieren Sie die Firmware.',
        '2': 'Erstellen Sie ein Wallet, oder stellen Sie eines aus seinem Backup wieder her.',
        '3': 'Ihr Korvel funktioniert dann auch hier.',
      },
    },
    primaryButton: 'Im Browser einrichten',
  },
  genericErrorModal: {
    title: 'Ihr Korvel antwortet nicht',
    description:
      'Ihre Coins sind sicher. Ziehen Sie das Gerät ab und verbinden Sie es wieder, möglichst mit einem anderen Kabel.',
    buttons: { reconnect: 'Neu verbinden', help: 'Hilfe holen' },
  },
  alerts: {
    lowBattery: {
      title: 'Laden Sie Ihren Korvel zuerst',
      description:
        'Sein Akku ist unter {percentage} %, und ein Update darf nicht unterbrochen werden. Laden Sie das Gerät und versuchen Sie es dann noch einmal.',
    },
    authenticityCheck: {
      title: 'Die Prüfung wurde nicht beendet',
      description:
        'Es ist also noch nichts bekannt. Prüfen Sie Ihren Korvel, bevor Sie ihn benutzen.',
    },
  },
  dangerBanner: {
    title: 'Dieser Korvel hat eine Sicherheitsprüfung nicht bestanden. Verwenden Sie ihn nicht.',
    button: 'Unseren Support fragen',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'Die Firmware Ihres Korvel konnte nicht geprüft werden. Velto versucht es von selbst noch einmal.',
  },
} satisfies Translated<typeof english>;
