import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Kopiert',
  pickImageButton: 'Bild wählen',
  pickImageError: 'Es war kein QR-Code zu lesen. Versuchen Sie ein anderes Bild.',
  deniedWarning: {
    title: 'Die Kamera ist aus',
    description: 'Velto liest damit QR-Codes und bewahrt keine Bilder auf.',
    grantPermissionButton: 'Einstellungen öffnen',
    browserHint:
      'Erlauben Sie in Ihrem Browser die Kamera für diese Seite, und öffnen Sie das hier dann noch einmal.',
  },
  missingCamera: {
    title: 'Hier ist keine Kamera',
    description: 'Wählen Sie stattdessen ein Bild des Codes.',
  },
  cautionWarning: {
    title: 'Wer diesen Schlüssel hat, sieht das ganze Konto',
    subtitle:
      'Er kann das Guthaben und jede Zahlung verfolgen. Ausgeben kann er nichts. Zeigen Sie den Schlüssel nur Menschen, denen Sie vertrauen.',
  },
  foreignKey:
    'Ihr Korvel hat einen anderen Schlüssel gezeigt, als dieses Telefon kennt. Benutzen Sie keinen von beiden, und schreiben Sie unserem Support.',
} satisfies Translated<typeof english>;
