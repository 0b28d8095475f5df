import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: 'Přijmout {coin}',
  discovery: 'Hledají se vaše účty …',
  qrCode: 'Adresa jako QR kód',
  verify: 'Ověřit na zařízení Korvel',
  confirmed: 'Potvrzeno na zařízení Korvel',
  share: 'Sdílet',
  copyFailed: 'Adresu se nepodařilo zkopírovat.',
  watchOnlyWarning:
    'Tento účet jen sledujete. Žádné zařízení nemůže potvrdit, že je adresa vaše: než ji použijete, porovnejte ji.',
  destinationTag:
    '{coinSymbol} na tuto adresu nepotřebuje cílový tag ani memo. <link>Proč se na ně někdo ptá</link>',
  crossroads: {
    title: 'Co chcete přijmout?',
    own: 'Vaše mince',
    others: 'Jiné mince',
    onNetwork: 'v síti {networkName}',
  },
  accounts: { title: 'Na který účet?' },
  copiedSheet: {
    title: 'Adresa zkopírována',
    description:
      'Škodlivé aplikace mohou vyměnit, co kopírujete. Adresu vložte a pak ji porovnejte s tou, kterou ukazuje váš Korvel.',
  },
  sharedSheet: {
    title: 'Adresa odeslána',
    description:
      'Cestou se mohla změnit. Zeptejte se, co dorazilo, a porovnejte to s adresou, kterou ukazuje váš Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Adresy Cardano jsou dlouhé. Váš Korvel tuto ukáže na několika stránkách.',
      sharedAssetsAndTokens:
        'Ether i všechny tokeny v síti Ethereum přicházejí na tuto jednu adresu.',
      token: 'Tento token přijímejte jen v síti {networkName}. V jiné síti by se ztratil.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Porovnejte, co jste vložili, s adresou, kterou ukazuje váš Korvel',
    sharedTitle: 'Porovnejte, co dorazilo, s adresou, kterou ukazuje váš Korvel',
    verifiedTitle: 'Ukazuje váš Korvel tuto adresu?',
  },
  verificationAlerts: {
    refused: {
      title: 'Adresu jste nepotvrdili',
      description:
        'Pokud váš Korvel ukázal jinou adresu než tento telefon, nepoužívejte ani jednu a napište naší podpoře.',
    },
    otherPassphrase: {
      title: 'Tento účet má jinou passphrase',
      description: 'Otevřete peněženku, ke které patří, a pak adresu ověřte znovu.',
    },
    failed: {
      title: 'Adresa nebyla ověřena',
      description: 'Váš Korvel neodpověděl. Připojte ho, odemkněte a zkuste to znovu.',
    },
  },
  foreignAddress: {
    title: 'Tuto adresu nepoužívejte',
    description:
      'Adresa, kterou aplikace dostala, nepatří k vaší peněžence. Mince poslané na ni by se mohly ztratit. Aktualizujte aplikaci, a pokud se to bude opakovat, napište naší podpoře.',
  },
  addressList: {
    title: 'Adresy',
    openButtonAccessibilityLabel: 'Všechny adresy tohoto účtu',
    fresh: 'Nová',
    add: 'Nová adresa',
    noMore: 'Nejdřív použijte některou z těchto. Na dalších by jiné peněženky vaše mince nenašly.',
  },
  addressDetail: {
    title: 'Adresa',
    received: 'přijato',
    unused: 'Zatím nepoužitá',
    reuseWarning:
      'Tato adresa dál funguje. Kdo ji zná, vidí všechno, co na ni přišlo: s novou to zůstane oddělené. <link>Zjistit více</link>',
  },
  deviceCompromisedScreen: { title: 'Příjem je vypnutý: toto zařízení nemusí být bezpečné' },
} satisfies Translated<typeof english>;
