import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Start',
    accounts: 'Konten',
    trading: 'Handeln',
    settings: 'Einstellungen',
    earn: 'Verdienen',
  },
  offline: 'Sie sind offline. Beträge können veraltet sein.',
  startFailure: {
    title: 'Velto kann Ihre gespeicherten Daten nicht öffnen',
    coinsAreSafe:
      'Ihre Coins sind sicher: Die Schlüssel liegen auf Ihrem Gerät, nicht in dieser App.',
    noKey:
      'Das Telefon gibt den Schlüssel nicht heraus, mit dem die Daten verschlossen sind. Entsperren Sie das Telefon und versuchen Sie es noch einmal.',
    wrongKey:
      'Die Daten wurden mit einem anderen Schlüssel verschlossen, etwa nach dem Umzug auf ein neues Telefon. Wenn ein neuer Versuch nicht hilft, installieren Sie die App neu und verbinden Sie Ihr Gerät: Ihre Konten kommen zurück.',
    unavailable:
      'Der Speicher antwortet nicht. Prüfen Sie, ob genug Platz frei ist, und versuchen Sie es noch einmal.',
    retry: 'Noch einmal versuchen',
  },
  crash: {
    title: 'Etwas ist schiefgegangen',
    description:
      'Velto ist hier stehen geblieben. Es wurde nichts gesendet, was Sie nicht bestätigt haben.',
  },
} satisfies Translated<typeof english>;
