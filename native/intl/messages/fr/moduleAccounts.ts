import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Connectez votre Korvel pour ajouter un compte',
    description:
      'Ce portefeuille est affiché de mémoire. C’est son appareil qui trouve les nouveaux comptes.',
  },
  accountDetail: {
    loading: 'Recherche du compte…',
    failed: 'Ce compte n’a pas pu être chargé.',
    settingsButton: 'Réglages de ce compte',
    send: 'Envoyer',
    receive: 'Recevoir',
    allTokens: 'Tout',
    price: 'Prix, avec sa variation sur 7 jours',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Mettez d’abord à jour votre appareil',
        description:
          '{featureName} : avec son firmware actuel, {name} ne peut pas afficher ce que vous signeriez.',
        primaryButtonTitle: 'Mettre à jour',
        secondaryButtonTitle: 'Pas maintenant',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Libellés dans un fichier',
    description:
      'Pour d’autres portefeuilles, ou venant d’eux : libellés d’adresses et de paiements (BIP-329).',
    importButton: 'Importer',
    exportButton: 'Exporter',
    import: {
      importFailedToast: 'Le fichier n’a pas pu être lu. Rien n’a été importé.',
      invalidFileToast: 'Ce n’est pas un fichier de libellés valide. Rien n’a été importé.',
      importSuccessfulToast: 'Les libellés du fichier sont maintenant dans votre portefeuille',
    },
    export: {
      success: 'Les libellés sont enregistrés',
      nothing:
        'Aucune adresse ni aucun paiement de ce compte n’a encore de libellé sur ce téléphone.',
      fileSavingNotSupported: 'Ce téléphone ne peut pas enregistrer de fichiers d’ici.',
      exportFailed: 'Le fichier n’a pas pu être enregistré. Essayez un autre dossier.',
    },
  },
  tronResources: {
    title: 'Ce que coûtent les paiements',
    bandwidth: {
      label: 'Bande passante',
      description: 'Couvre les paiements simples. Elle revient en une journée.',
    },
    energy: {
      label: 'Énergie',
      description:
        'Couvre les paiements de jetons. Ceux qui mettent des TRX en staking en reçoivent.',
    },
  },
} satisfies Translated<typeof english>;
