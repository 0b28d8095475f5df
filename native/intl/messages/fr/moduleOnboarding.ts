import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Bienvenue dans Velto',
    subtitle: 'L’application pour votre Zenta.',
    keys: 'Vos clés restent dans votre appareil. Cette application ne les voit jamais.',
    confirmation: 'Rien n’est envoyé avant votre confirmation sur l’appareil.',
    networks: 'Toutes vos cryptos et tous vos jetons au même endroit.',
    start: 'Commencer',
    terms: 'En continuant, vous acceptez les <terms>conditions d’utilisation</terms>.',
  },
  analyticsConsent: {
    title: 'Nous aider à améliorer Velto ?',
    subtitle: 'Avec votre accord, l’application nous dit ce qui sert et ce qui échoue.',
    included: 'Les écrans ouverts et les erreurs',
    neverIncluded: 'Jamais vos soldes, adresses ou transactions',
    changeable: 'Vous pouvez changer d’avis dans les réglages',
    privacy: 'Lisez notre <privacy>politique de confidentialité</privacy>.',
    allow: 'Partager les données d’utilisation',
    decline: 'Ne pas partager',
  },
  biometrics: {
    title: 'Verrouiller l’application ?',
    subtitle:
      'Votre empreinte ou votre visage l’ouvre : personne d’autre, téléphone en main, ne verra vos soldes.',
    turnOn: 'Activer le verrouillage',
    skip: 'Pas maintenant',
  },
} satisfies Translated<typeof english>;
