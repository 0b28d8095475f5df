import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Hledat token',
    listFailed: 'Seznam tokenů se nepodařilo načíst.',
    enterByHand: 'Zadat token ručně',
  },
  issuer: 'Vydal',
  manual: {
    title: 'Který token?',
    code: 'Kód, například USDC',
    issuer: 'Adresa jeho vydavatele',
    wrongCode: 'Kód má nejvýš 12 písmen a číslic.',
    wrongIssuer: 'Toto není adresa Stellar. Porovnejte ji s místem, odkud ji máte.',
    ownAddress: 'Toto je vaše vlastní adresa. Zadejte adresu vydavatele.',
    warning:
      'Token může kdokoli nazvat jakkoli. Adresu vydavatele si vezměte z jeho vlastních stránek.',
  },
  activation: {
    title: 'Aktivovat {tokenSymbol}',
    description:
      'V síti Stellar musí účet s tokenem souhlasit, než ho může přijímat. Po tu dobu nejde z vašeho zůstatku utratit {reserve}.',
    confirm: 'Aktivovat {tokenSymbol}',
    signing: 'Potvrďte token na zařízení Korvel',
    sent: 'Za chvíli budete moci přijímat {tokenSymbol}',
    failed: '{tokenSymbol}: aktivace se nezdařila',
  },
  deactivation: {
    title: 'Vypnout {tokenSymbol}',
    description:
      'Účet už nebude moci přijímat {tokenSymbol} a vy budete moci znovu utratit {reserve}. Token můžete kdykoli aktivovat.',
    confirm: 'Vypnout {tokenSymbol}',
    signing: 'Potvrďte na zařízení Korvel',
    sent: '{tokenSymbol} se za chvíli vypne',
    failed: '{tokenSymbol}: vypnutí se nezdařilo',
    offer: 'Nemáte žádné {tokenSymbol}. Když token vypnete, budete moci utratit o {reserve} víc.',
  },
  uncertain: {
    title: 'Odpověď se ztratila',
    description:
      '{tokenSymbol}: změna se ještě může provést. Než to zkusíte znovu, podívejte se za pár minut na účet.',
  },
  obstacles: {
    notEmpty: 'Nejdřív pošlete {tokenSymbol}, které máte, někam jinam.',
    alreadyHeld: 'Tento účet už {tokenSymbol} přijímat může.',
    noFee: 'Na poplatek váš zůstatek nestačí.',
    notEnoughCoins: 'Na zůstatku potřebujete {reserve} a poplatek.',
  },
} satisfies Translated<typeof english>;
