import type { Translated } from '../../catalogue';
import type english from '../en/moduleSend';

export default {
  accounts: { title: 'Envoyer depuis' },
  outputs: {
    title: 'Envoyer {assetName}',
    to: 'À',
    recipient: 'Destinataire {number}',
    amount: 'Montant',
    amountIn: 'Montant en {unit}',
    available: '{amount} disponibles',
    sendAll: 'Tout envoyer',
    sendingAll: 'Tout est envoyé',
    accompanying: '{amount} l’accompagnent : un jeton ne peut pas voyager seul.',
    accompanyingMissing: 'Un jeton voyage avec {amount}, et vous n’avez pas autant.',
    addRecipient: 'Ajouter un destinataire',
    removeRecipient: 'Retirer le destinataire {number}',
    addLabel: 'Ajouter un libellé',
    total: 'Total',
    fee: 'Frais',
    scan: 'Scanner un code',
    destinationTag: 'Tag de destination',
    memo: 'Mémo',
    tagHint:
      'Les plateformes d’échange en ont besoin pour trouver votre paiement. Demandez au destinataire.',
    addressNote: 'Une adresse, ou un nom comme name.eth',
    errors: {
      recipientMissing: 'Indiquez qui le reçoit.',
      invalidAddress:
        'Ce n’est pas une adresse de ce réseau. Vérifiez-la, ou scannez-la à nouveau.',
      nameNotResolved: 'Personne n’est trouvé sous ce nom. Vérifiez-le, ou utilisez l’adresse.',
      otherNetwork:
        'Le code demande des cryptos d’un autre réseau, où ce portefeuille n’a pas de compte. Saisissez un destinataire de ce réseau.',
      otherToken:
        'Le code demande un jeton que ce compte ne contient pas. Saisissez un autre destinataire, ou procurez-vous d’abord le jeton.',
      tagInvalid: 'Un tag est un nombre entier jusqu’à 4294967295.',
      memoTooLong: 'Ce mémo est trop long.',
      tagMissing:
        'Ce destinataire a besoin d’un tag de destination. Sans lui, votre paiement serait perdu.',
      amountMissing: 'Indiquez combien.',
      amountUnreadable: 'Ce montant a trop de décimales, ou n’est pas un nombre.',
      dust: 'C’est trop peu : le réseau ne transporte pas de si petits montants.',
      aboveBalance: 'Vous n’avez pas autant.',
      noCoinForFees: 'Il n’y a pas de crypto sur ce compte pour payer les frais.',
      networkReserve: 'Il resterait trop peu pour de futurs frais. Envoyez moins, ou tout.',
      notEnough: 'Vous n’avez pas assez pour ce montant et ses frais.',
      notEnoughForFee: 'Les frais se paient en {symbol}, et il n’y en a pas assez.',
      notEnoughForFeeOf: 'Les frais sont de {feeAmount} {symbol}, et il n’y en a pas assez.',
      belowRecipientReserve:
        'Ce destinataire est nouveau : le premier paiement doit être d’au moins {amount} {symbol}.',
      tooManyCoins:
        'Il faut trop de petites pièces pour un seul paiement. Envoyez moins à la fois.',
      unreachable:
        'Impossible de savoir maintenant ce que coûte le paiement. Vérifiez votre connexion, puis réessayez.',
      impossible: 'Ce paiement n’est pas possible avec ces frais. Essayez-en d’autres.',
    },
    recipients: {
      addressQrLabel: 'Scanner le destinataire',
      checksum: {
        alert: {
          title: 'Vérifiez encore une fois cette adresse',
          body: 'Elle n’a pas de <link>somme de contrôle</link> : une faute de frappe passerait inaperçue. Nous l’avons écrite avec : comparez-la avec sa source.',
          primaryButton: 'Je l’ai comparée',
        },
      },
      smartContract: {
        alert: {
          title: 'Ceci est un contrat',
          description:
            'Personne n’a les clés d’un contrat. Ce que vous y envoyez peut être perdu pour toujours, sauf s’il est fait pour recevoir des paiements.',
          primaryButton: 'J’ai compris',
        },
      },
      token: {
        title: '{token} sur {network}',
        body: 'Le destinataire reçoit {token} sur {network}. Assurez-vous qu’il peut le recevoir là.',
      },
      solAssociatedAccountAddress: {
        alert: {
          title:
            'Cette adresse ne peut pas être vérifiée pour l’instant. Réessayez dans un instant.',
        },
        notice: 'C’est l’adresse d’un compte de jeton, pas d’un portefeuille.',
      },
      stellar: {
        missingTrustline:
          'Ce destinataire n’accepte pas encore {symbol}. Il doit d’abord l’ajouter à son compte.',
      },
      ens: {
        resolving: 'Recherche du nom…',
        walletAddress: 'Correspond à {address}',
        primaryName: 'Appartient à {name}',
      },
    },
  },
  fees: { submitButton: 'Vérifier et envoyer' },
  coinControl: {
    cta: 'Choisir les pièces',
    title: 'Choisir les pièces',
    search: 'Adresse, libellé ou paiement',
    chosen: 'Choisi',
    needed: 'Nécessaire, hors frais',
    tooFew: 'Celles-ci ne suffisent pas pour votre paiement. Choisissez-en plus.',
    use: 'Utiliser ces pièces',
    notFound: 'Aucune de vos pièces ne correspond.',
    none: 'Il n’y a pas de pièces sur ce compte.',
    received: 'Reçu le {date}',
    pending: 'Pas encore confirmé',
    excluded: {
      dust: 'Trop petite : elle coûterait plus qu’elle ne vaut',
      'low-anonymity': 'Pas assez mélangée',
    },
    disable: {
      title: 'Laisser de nouveau l’application choisir ?',
      description: 'Votre choix de pièces est oublié.',
      primaryButton: 'Oublier mon choix',
      secondaryButton: 'Le garder',
    },
  },
  review: {
    address: {
      title: 'Comparez l’adresse',
      ensSendingTo: 'Vous envoyez à {ensName}',
      ensWalletAddress: 'C’est {address}',
      steps: {
        open: 'Ouvrez le message ou la page d’où vient l’adresse.',
        compare: 'Comparez-la en entier avec celle de votre Korvel.',
        confirm: 'Ne confirmez sur votre Korvel que si les deux sont identiques.',
      },
      originBottomSheet: {
        title: 'D’où vient l’adresse ?',
        subtitle: 'Comparez-la avec l’endroit où vous l’avez vue d’abord, pas avec ce téléphone.',
        exchange: {
          header: 'D’une plateforme d’échange ou d’une boutique',
          body: 'Rouvrez son application ou sa page, si possible sur un autre appareil.',
        },
        person: {
          header: 'D’une personne',
          body: 'Rouvrez le message, ou mieux : appelez et faites-vous lire l’adresse.',
        },
      },
      compareBottomSheet: {
        why: {
          header: 'Pourquoi comparer ?',
          body: 'Un logiciel malveillant peut remplacer une adresse pendant que vous la copiez. Votre Korvel montre celle qui est vraiment payée.',
        },
        how: {
          header: 'Comment ?',
          body: 'Lisez groupe par groupe, du premier au dernier. Le début et la fin ne suffisent pas.',
        },
      },
    },
    destinationTag: {
      title: 'Comparez le tag',
      memoTitle: 'Comparez le mémo',
      subtitle: 'Sans le bon, le destinataire ne peut pas savoir que ce paiement vient de vous.',
    },
    deviceDisconnectedAlert: {
      title: 'L’appareil a été déconnecté',
      description: 'Rien n’a été envoyé. Reconnectez-le, et continuez où vous en étiez.',
      primaryButton: 'Le connecter',
    },
    authorizationAlert: {
      title: 'C’est un autre portefeuille',
      description:
        'Rien n’a été envoyé. Ce compte est sur {device}, dans le portefeuille « {wallet} ». Connectez cet appareil, puis réessayez.',
    },
    notSignedAlert: {
      title: 'Le paiement n’a pas été signé',
      description: 'Rien n’a été envoyé. {reason}',
      unexpected:
        'La réponse de l’appareil ne correspond pas à ce paiement : rien n’a donc été envoyé. Si cela se reproduit, n’utilisez plus cet appareil et contactez notre assistance.',
    },
    outputs: {
      sendButton: 'Envoyer maintenant',
      errorAlert: {
        generic: {
          title: 'Il n’a peut-être pas été envoyé',
          description:
            'Le réseau n’a pas pris le paiement, ou sa réponse s’est perdue. Réessayez : c’est exactement le même paiement qui est envoyé, vous ne pouvez donc pas payer deux fois. Avant d’en faire un nouveau, regardez si celui-ci figure dans votre compte.',
        },
        conflict: {
          title: 'Un autre paiement fait obstacle',
          description:
            'L’un de vos paiements en attente dépense les mêmes pièces. Attendez qu’il soit confirmé, puis refaites celui-ci.',
        },
        expired: {
          description:
            'Le réseau n’accepte plus ce paiement, mais il l’a peut-être accepté avant. Regardez s’il figure dans votre compte, et refaites-le seulement si ce n’est pas le cas.',
        },
      },
    },
  },
} satisfies Translated<typeof english>;
