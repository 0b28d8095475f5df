import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Copié',
  quoted: '« {text} »',
  introduced: '{before} « {text} »',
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
    goBack: 'Revenir',
    gotIt: 'Compris',
    learnMore: 'En savoir plus',
    retry: 'Réessayer',
    tryAgain: 'Réessayer',
    understand: 'J’ai compris',
  },
  discreetMode: {
    hidden: 'Montant masqué',
    hide: 'Masque tous les montants',
    show: 'Affiche tous les montants',
  },
  tokens: 'Jetons',
  unknownError: 'Un problème est survenu',
} satisfies Translated<typeof english>;
