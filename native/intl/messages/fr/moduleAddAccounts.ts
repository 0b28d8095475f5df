import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Ajouter un compte',
  adding: 'Demande du compte à votre Korvel…',
  searching: 'Recherche de vos comptes…',
  found: { title: 'Quel compte ?' },
  typeDecision: {
    title: 'Un autre compte {coin}',
    description: 'Le type de compte habituel a des frais bas et fonctionne partout.',
    addNormal: 'L’ajouter',
    chooseType: 'Choisir un autre type',
  },
  selectType: { title: 'Type de compte {coin}', add: 'Ajouter ce compte' },
  types: {
    bitcoin: {
      normal:
        'Des frais bas, et tous les portefeuilles peuvent y payer. Le meilleur choix pour la plupart.',
      taproot: 'Le type le plus récent. Certains portefeuilles ne peuvent pas encore y payer.',
      segwit:
        'Des frais plus élevés. Pour les portefeuilles qui ne connaissent pas les types plus récents.',
      legacy: 'Le type le plus ancien, aux frais les plus élevés. Pour d’anciens bitcoins.',
    },
  },
  alerts: {
    generalError: {
      title: 'Le compte n’a pas été ajouté',
      description:
        'Vérifiez que votre Korvel est connecté et déverrouillé et que votre téléphone est en ligne, puis réessayez. Rien n’a changé.',
    },
    passphrase: {
      title: 'Ce portefeuille a une autre passphrase',
      description: 'Rouvrez le portefeuille avec sa propre passphrase, puis ajoutez le compte.',
    },
    tooManyAccounts: {
      title: 'C’est le maximum',
      description: 'Ce portefeuille a dix comptes de ce type. Utilisez l’un d’eux.',
    },
    anotherEmptyAccount: {
      title: 'Vous avez un compte inutilisé',
      description:
        'Utilisez d’abord celui-ci. Les autres portefeuilles ne trouveraient pas un compte placé après.',
    },
  },
} satisfies Translated<typeof english>;
