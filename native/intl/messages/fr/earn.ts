import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {
  zeroApyBadge: 'Ne rapporte rien',
  tokenSettings: {
    tokenTitle: 'Réglages du jeton',
    accountTitle: 'Réglages',
    token: 'Jeton',
    network: 'Réseau',
    contract: 'Contrat',
    visibility: 'Afficher ce jeton',
    visibilityDescription: 'Un jeton masqué ne compte dans aucun total. Il reste à vous.',
    accountSettings: 'Réglages du compte',
  },
} satisfies Translated<typeof english>;
