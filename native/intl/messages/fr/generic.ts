import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  korvelVelto: 'Velto',
  buttons: {
    back: 'Retour',
    cancel: 'Annuler',
    close: 'Fermer',
    confirm: 'Confirmer',
    continue: 'Continuer',
    copy: 'Copier',
    done: 'Terminé',
    eject: 'Éjecter',
    gotIt: 'Compris',
    learnMore: 'En savoir plus',
    next: 'Suivant',
    retry: 'Réessayer',
    tryAgain: 'Réessayer',
  },
  discreetMode: {
    hidden: 'Montant masqué',
    hide: 'Masque tous les montants',
    show: 'Affiche tous les montants',
  },
  tokens: 'Jetons',
} satisfies Translated<typeof english>;
