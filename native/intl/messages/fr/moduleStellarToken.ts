import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Chercher un jeton',
    listFailed: 'La liste des jetons n’a pas pu être chargée.',
    enterByHand: 'Saisir un jeton à la main',
  },
  issuer: 'Émis par',
  manual: {
    title: 'Quel jeton ?',
    code: 'Code, par exemple USDC',
    issuer: 'Adresse de son émetteur',
    wrongCode: 'Un code compte jusqu’à 12 lettres et chiffres.',
    wrongIssuer: 'Ce n’est pas une adresse Stellar. Comparez-la avec l’endroit d’où elle vient.',
    ownAddress: 'C’est votre propre adresse. Saisissez celle de l’émetteur.',
    warning:
      'N’importe qui peut donner n’importe quel nom à un jeton. Prenez l’adresse de l’émetteur sur son propre site.',
  },
  activation: {
    title: 'Activer {tokenSymbol}',
    description:
      'Sur Stellar, un compte doit accepter un jeton avant de pouvoir le recevoir. Tant qu’il l’accepte, {reserve} de votre solde ne peuvent pas être dépensés.',
    confirm: 'Activer {tokenSymbol}',
    signing: 'Confirmez le jeton sur votre Korvel',
    sent: 'Vous pourrez recevoir des {tokenSymbol} dans un instant',
    failed: '{tokenSymbol} n’a pas été activé',
  },
  deactivation: {
    title: 'Désactiver {tokenSymbol}',
    description:
      'Le compte ne pourra plus recevoir de {tokenSymbol}, et vous pourrez à nouveau dépenser {reserve}. Vous pouvez activer le jeton à tout moment.',
    confirm: 'Désactiver {tokenSymbol}',
    signing: 'Confirmez sur votre Korvel',
    sent: '{tokenSymbol} sera désactivé dans un instant',
    failed: '{tokenSymbol} n’a pas été désactivé',
    offer:
      'Vous n’avez pas de {tokenSymbol}. Désactivez le jeton pour pouvoir dépenser {reserve} de plus.',
  },
  uncertain: {
    title: 'La réponse s’est perdue',
    description:
      'La modification de {tokenSymbol} peut encore arriver. Regardez le compte dans quelques minutes avant de réessayer.',
  },
  obstacles: {
    notEmpty: 'Envoyez d’abord ailleurs les {tokenSymbol} que vous avez.',
    alreadyHeld: 'Ce compte peut déjà recevoir des {tokenSymbol}.',
    noFee: 'Votre solde ne suffit pas à payer les frais.',
    notEnoughCoins: 'Il vous faut {reserve} et les frais dans votre solde.',
  },
} satisfies Translated<typeof english>;
