import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Willkommen bei Velto',
    subtitle: 'Die App für Ihren Zenta.',
    keys: 'Ihre Schlüssel bleiben auf Ihrem Gerät. Diese App bekommt sie nie zu sehen.',
    confirmation: 'Nichts wird gesendet, bevor Sie es auf dem Gerät bestätigt haben.',
    networks: 'Alle Ihre Coins und Token an einem Ort.',
    start: 'Los geht’s',
    terms: 'Mit dem Fortfahren akzeptieren Sie die <terms>Nutzungsbedingungen</terms>.',
  },
  analyticsConsent: {
    title: 'Helfen Sie uns, Velto besser zu machen?',
    subtitle: 'Mit Ihrer Erlaubnis sagt uns die App, was benutzt wird und was nicht klappt.',
    included: 'Welche Bildschirme geöffnet werden, und Fehler',
    neverIncluded: 'Nie Ihre Guthaben, Adressen oder Transaktionen',
    changeable: 'Sie können es in den Einstellungen jederzeit ändern',
    privacy: 'Lesen Sie unsere <privacy>Datenschutzerklärung</privacy>.',
    allow: 'Nutzungsdaten teilen',
    decline: 'Nicht teilen',
  },
  biometrics: {
    title: 'Die App sperren?',
    subtitle:
      'Ihr Fingerabdruck oder Gesicht öffnet sie, damit niemand sonst, der Ihr Telefon in der Hand hat, Ihre Guthaben sieht.',
    turnOn: 'Sperre einschalten',
    skip: 'Nicht jetzt',
  },
} satisfies Translated<typeof english>;
