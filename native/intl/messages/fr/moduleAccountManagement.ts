import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Cryptos', defi: 'DeFi', hidden: 'Masqués', inactive: 'Inactifs' },
    hiddenByUser: 'Masqués par vous',
    unrecognized:
      'Jetons inconnus. La plupart de ceux qui arrivent sans être demandés sont des arnaques.',
    noDefiTokens: 'Aucun jeton qui rapporte dans d’autres applications',
    noHiddenTokens: 'Aucun jeton masqué',
  },
  accountsScreen: {
    title: 'Comptes',
    empty: {
      title: 'Pas encore de comptes',
      subtitle: 'Ils apparaîtront ici une fois votre Korvel connecté et ses cryptos activées.',
    },
    add: {
      title: 'Ajouter un compte',
      device: { title: 'De ce Korvel', subtitle: 'Un autre compte, ou une autre crypto' },
      watch: { title: 'En suivre un', subtitle: 'Voir ce qu’il contient, sans son appareil' },
    },
    networkFilter: {
      title: 'Quelles cryptos ?',
      done: 'Afficher les comptes',
      showAllButton: 'Afficher tous les comptes',
    },
  },
  accountSettingsScreen: {
    title: 'Réglages du compte',
    name: 'Nom',
    coin: 'Crypto',
    accountType: 'Type',
    path: 'Chemin',
    renameForm: { title: 'Renommer le compte', label: 'Nom', submit: 'Utiliser ce nom' },
    showXpub: {
      title: 'Clé publique (XPUB)',
      subtitle: 'Permet à d’autres de voir ce compte, pas d’en dépenser',
      onDevice: 'Regardez votre Korvel',
    },
    signAndVerify: {
      title: 'Signer et vérifier',
      subtitle: 'Prouver qu’une adresse est à vous, ou vérifier une preuve',
    },
    removeCoin: {
      button: 'Désactiver {coin}',
      title: 'Désactiver {coin} ?',
      description:
        'Tous ses comptes disparaissent de ce téléphone, avec les noms que vous leur avez donnés. Vos cryptos restent où elles sont, et vous les reverrez en la réactivant.',
      confirm: 'Désactiver',
    },
    removeAccount: {
      button: 'Ne plus suivre ce compte',
      title: 'Ne plus suivre ce compte ?',
      description: 'Il disparaît de ce téléphone. Ses {coin} restent où ils sont.',
      confirm: 'Ne plus suivre',
    },
    xpubBottomSheet: {
      title: 'Clé publique (XPUB)',
      viewOnlyWarning: {
        title: 'Votre Korvel n’est pas connecté',
        description:
          'Il ne peut pas confirmer que cette clé est à vous. Des cryptos envoyées aux adresses d’une mauvaise clé seraient perdues.',
        primaryButton: 'L’afficher quand même',
        secondaryButton: 'Revenir',
      },
      unverifiedWarning: {
        title: 'Aucun appareil n’a confirmé cette clé',
        subtitle: 'Comparez-la avec celle de votre Korvel avant de vous y fier.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: 'Jetons inconnus', emptyTitle: 'Aucun jeton masqué' },
  },
  tokenSettings: { contractAddress: 'Adresse du contrat' },
  signAndVerify: {
    tabs: { sign: 'Signer', verify: 'Vérifier' },
    message: 'Message',
    address: 'Adresse',
    olderAddresses: 'Proposer aussi les anciennes adresses',
    notAnAddress:
      'Ce n’est pas une adresse de cette crypto. Comparez-la avec l’endroit d’où elle vient.',
    notASignature: 'Cette signature n’est pas complète. Copiez-la encore une fois.',
    signature: 'Signature',
    publicKey: 'Clé publique',
    format: 'Format',
    formats: { plain: 'Standard', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Signer sur mon Korvel',
    signed: 'Signé. Quiconque a ces trois éléments peut vérifier que le message est de vous.',
    verifyThis: 'Vérifier cette signature',
    verify: 'Vérifier',
    clear: 'Effacer',
    verified: 'La signature est valide : le message vient du propriétaire de cette adresse.',
    notVerified:
      'La signature ne correspond pas. Le message, l’adresse ou la signature a été modifié.',
    deviceFailed: 'Votre Korvel n’a pas répondu',
  },
} satisfies Translated<typeof english>;
