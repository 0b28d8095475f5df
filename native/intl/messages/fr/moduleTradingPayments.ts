import type { Translated } from '../../catalogue';
import type english from '../en/moduleTradingPayments';

export default {
  sending: {
    fee: 'Frais de réseau',
    choose: 'Choisir',
    all: 'Tout : {amount}',
    tooMuch: 'Avec les frais, vous pouvez donner {amount} au maximum.',
    moreThanThere: 'Ce compte contient {amount}.',
    feeAtMost: 'Frais de réseau, au maximum',
    checkSale: 'Vérifier la vente',
    checkSwap: 'Vérifier l’échange',
    done: 'Terminé',
    revoke: 'Révoquer l’autorisation d’échange',
    passedOver:
      'Des plateformes le proposent, mais leurs derniers ordres n’étaient pas conformes à l’offre ou étaient illisibles.',
    showPassedOver: 'Les afficher à nouveau',
    sameCoin: 'Choisissez deux cryptos différentes.',
    noCoins: 'Ce portefeuille ne contient rien à vendre ni à échanger.',
    needsDevice:
      'Pour vendre ou échanger, connectez votre appareil ou choisissez l’un de ses portefeuilles.',
  },
  faults: {
    title: 'Ce n’est pas ce que vous avez confirmé',
    nothingSent: 'Rien n’a été signé ni envoyé.',
    order: '{companyName} a répondu avec une autre commande.',
    coin: '{companyName} veut une autre crypto que celle convenue.',
    amount: '{companyName} veut un autre montant, ou donne moins que convenu.',
    address: '{companyName} n’a pas indiqué d’adresse valide pour vos cryptos.',
    sender: '{companyName} veut les cryptos d’un compte qui n’est pas à vous.',
    receiver: '{companyName} paierait quelqu’un d’autre.',
    allowance: '{companyName} veut prendre plus de cryptos que vous n’avez choisi, ou d’autres.',
    unreadable: 'Personne ne peut dire ce que {companyName} ferait de vos cryptos.',
    others: 'Voir la meilleure offre suivante',
  },
  failures: {
    title: 'La commande n’a pas été passée',
    deviceCompromised:
      'Votre appareil a échoué à un contrôle : ses adresses ne sont donc données à personne. Rien n’a été envoyé.',
    foreignAddress:
      'Le serveur a indiqué une adresse qui n’est pas à vous. Rien n’a été envoyé : vérifiez le serveur dans les réglages de ce réseau.',
    notConfirmed: 'L’adresse doit d’abord être confirmée sur votre appareil. Rien n’a été envoyé.',
    refused: '{companyName} a refusé la commande. Rien n’a été envoyé.',
    noReceiver:
      'Un autre portefeuille est maintenant sélectionné. Revenez en arrière et choisissez où vont les cryptos.',
    reserve:
      'Un nouveau compte a besoin d’au moins {amount}, sinon les cryptos n’arrivent jamais. Échangez-en plus, ou choisissez un compte déjà utilisé.',
    trustLine:
      'Ce compte n’accepte pas encore {coin}. Activez-y d’abord le jeton, ou choisissez un autre compte.',
    service: 'Le service de trading ne répond pas correctement. Rien n’a été envoyé.',
    silent: 'Le service de trading ne répond pas. Rien n’a été envoyé.',
    offline: 'Vous êtes hors ligne. Rien n’a été envoyé.',
    paid: 'Cette commande est déjà payée.',
    expired: 'L’offre a expiré. Rien n’a été envoyé : il vous en faut une nouvelle.',
  },
  compose: {
    fee: 'Il manque de quoi payer les frais : il vous faut {amount} de plus sur ce compte.',
    feeUnknown: 'Il n’y a pas assez de {coin} sur ce compte pour les frais.',
    balance: 'Il n’y a plus assez de cryptos sur ce compte.',
    fees: 'Les frais de réseau sont inconnus pour l’instant. Rien n’a été envoyé.',
    failed: 'Le paiement ne peut pas être préparé. Rien n’a été envoyé.',
  },
  error: {
    deviceOfflineDescription: 'Votre téléphone est hors ligne. Connectez-le, puis réessayez.',
  },
  worse: 'Le prix a changé : vous recevez maintenant {amount}, et non {before}.',
  tradeFee: 'Frais de réseau',
  sale: {
    title: 'Envoyez les cryptos',
    waitsForPage: 'Ouvrez la page {companyName} pour y terminer la commande.',
    openPage: 'Ouvrir {companyName}',
    ready: '{companyName} attend vos cryptos.',
    destination: '{companyName} les reçoit à cette adresse',
    tag: 'Tag',
    memo: 'Mémo',
    continue: 'Confirmer sur votre appareil',
    bankAccount: 'L’argent va sur',
    notVerified: 'Non vérifié',
    sell: 'Vendre',
  },
  tradingExchangePreviewScreen: {
    title: 'Vérifiez l’échange',
    fromAccount: 'Vous payez',
    toAccount: 'Vous recevez',
    atLeast: 'Vous recevez au moins',
    confirmationAlertTitle: 'La commande n’a pas pu être passée',
    eip712Info: {
      bullet1: 'Vous signez un ordre au lieu d’un paiement.',
      bullet2: 'La plateforme d’échange l’exécute pour vous, et paie les frais de réseau.',
      bullet3: 'Si personne ne l’exécute à temps, vos cryptos restent où elles sont.',
    },
    contract: 'Contrat d’échange',
  },
  transactionSimulation: { title: 'Simulé', simulating: 'Simulation en cours…' },
  issues: {
    'slippage-too-low': {
      title: 'Cet échange échouerait',
      description: 'Le prix a dépassé votre limite. Choisissez-en une plus haute ci-dessous.',
    },
    'high-risk': {
      title: 'Ne signez pas ceci',
      description: 'Ce contrat est connu pour des vols.',
    },
    'high-risk-with-price-impact': {
      title: 'Ne signez pas ceci',
      description: 'Ce contrat est connu pour des vols, et {share} de la valeur seraient perdus.',
    },
    'price-impact': {
      title: 'Vous perdriez {share}',
      description: 'Ce que vous recevez vaut d’autant moins que ce que vous payez.',
    },
    nothing: {
      title: 'Vous ne recevriez rien',
      description:
        'D’après la simulation, cet échange n’apporte rien à votre compte. Il ne peut pas être signé.',
    },
    untold: {
      title: 'Personne ne peut dire ce que vous recevrez',
      description: 'Cet échange n’a pas pu être simulé, et ses données ne le disent pas non plus.',
    },
    accept: 'Je connais le risque et je veux continuer',
  },
  slippage: {
    title: 'Jusqu’où le prix peut-il bouger ?',
    limit: 'Limite de prix',
    description: 'S’il bouge davantage avant que votre échange arrive, rien n’est échangé.',
    custom: 'Une autre limite',
    apply: 'Obtenir une nouvelle offre',
    validation: {
      required: 'Saisissez une limite.',
      notNumber: 'Saisissez un nombre.',
      outOfRange: 'Saisissez un nombre de {min} à {max}.',
    },
  },
  confirmApprovalError: 'L’autorisation n’a pas pu être préparée. Rien n’a été signé.',
  tradingExchangeApprovalScreen: {
    title: 'Autoriser {companyName} à prendre vos {coin} ?',
    description:
      'Une plateforme d’échange sur le réseau a besoin de votre autorisation avant de pouvoir échanger un jeton.',
    amount: 'Montant autorisé',
    spender: 'Contrat d’échange',
    unlimitedLabel: 'Tout, maintenant et plus tard',
    continue: 'Autoriser sur votre appareil',
  },
  tradingExchangeRevokeScreen: {
    title: 'Révoquer l’ancienne autorisation ?',
    description:
      '{coin} ne permet pas de modifier une autorisation : l’ancienne doit être révoquée avant d’en donner une nouvelle.',
    plainDescription: 'La plateforme d’échange ne pourra alors plus prendre vos {coin}.',
    amount: 'Autorisé actuellement',
    continue: 'Révoquer sur votre appareil',
  },
  exchangeApprovalLimitSheet: {
    title: 'Combien peut-elle prendre ?',
    minimalCard: {
      title: 'Juste cet échange',
      description: 'Le prochain échange demandera une nouvelle autorisation.',
    },
    unlimitedCard: {
      title: 'Tout',
      description: 'Les prochains échanges de ce jeton ne demanderont pas d’autorisation.',
      alert: 'Si le contrat est un jour piraté, tous vos {coinSymbol} peuvent être volés.',
    },
  },
  approvalSteps: {
    approve: 'Autoriser {companyName} à prendre des {coin}',
    increase: 'Autoriser {companyName} à prendre plus de {coin}',
    revoke: 'Révoquer l’ancienne autorisation',
    swap: 'Échanger',
    onDevice: 'Vous le confirmez sur l’appareil',
    waiting: 'Signé : le réseau l’enregistre',
  },
  tradingConfirmationScreen: {
    approveHeaderTitle: 'Autorisation {symbol}',
    revokeHeaderTitle: 'Révocation {symbol}',
    exploreInBlockchain: 'Voir dans l’explorateur',
    goesOn:
      'La suite se fait toute seule. Rien n’est échangé avant votre confirmation sur l’appareil.',
    goesOnRevoked: 'Cela se termine tout seul, dès que le réseau l’a enregistré.',
    failed:
      'Le réseau a refusé. Rien n’a changé, à part les frais : revenez en arrière et réessayez.',
  },
  tradingReviewOutputs: {
    expiredAlert: {
      title: 'L’offre a expiré',
      description: 'Rien n’a été envoyé.',
      button: 'Obtenir une nouvelle offre',
    },
  },
  review: {
    send: 'Envoyer',
    askAgain: 'Redemander à l’appareil',
    notSigned: {
      title: 'Non signé',
      description: 'Vous n’avez pas confirmé sur l’appareil. Rien n’a été envoyé.',
    },
    wouldFail: {
      title: 'Cela échouerait',
      description:
        'Le réseau l’a simulé, et cela échoue. Rien n’a été envoyé : revenez en arrière pour une nouvelle offre.',
    },
    refused: {
      title: 'Le réseau l’a refusé',
      description: 'Rien n’a été envoyé. Revenez en arrière : le paiement y est préparé à nouveau.',
    },
    unsigned: {
      title: 'Ce n’est pas la demande du prestataire',
      description:
        'Ce que vous paieriez n’est pas ce que le prestataire a signé. Rien n’a été signé ni envoyé.',
    },
    uncertain: {
      title: 'Le paiement peut encore arriver',
      description:
        'La réponse s’est perdue. Réessayer envoie exactement le même paiement, qui ne peut pas être payé deux fois.',
    },
  },
} satisfies Translated<typeof english>;
