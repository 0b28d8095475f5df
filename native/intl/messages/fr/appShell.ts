import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Accueil',
    accounts: 'Comptes',
    trading: 'Trading',
    settings: 'Réglages',
    earn: 'Gagner',
  },
  offline: 'Vous êtes hors ligne. Les montants peuvent ne pas être à jour.',
  startFailure: {
    title: 'Velto ne peut pas ouvrir vos données enregistrées',
    coinsAreSafe:
      'Vos cryptos sont en sécurité : leurs clés sont dans votre appareil, pas dans cette application.',
    noKey:
      'Le téléphone ne donne pas la clé qui verrouille les données. Déverrouillez le téléphone, puis réessayez.',
    wrongKey:
      'Les données ont été verrouillées avec une autre clé, comme après un changement de téléphone. Si réessayer ne suffit pas, réinstallez l’application et connectez votre appareil : vos comptes reviendront.',
    unavailable: 'Le stockage ne répond pas. Vérifiez qu’il reste de la place, puis réessayez.',
    retry: 'Réessayer',
  },
  crash: {
    title: 'Un problème est survenu',
    description: 'Velto s’est arrêté ici. Rien n’a été envoyé sans votre confirmation.',
  },
} satisfies Translated<typeof english>;
