import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Vytvořte bezpečné spojení',
    subtitle:
      'Váš Korvel ukáže kód. Když ho sem jednou opíšete, nikdo jiný s ním nebude moci komunikovat.',
    help: {
      title: 'Proč párovat?',
      description:
        'K bezdrátovému zařízení se dá dostat i na dálku. Kód dokazuje, že ho držíte v ruce, a vše, co telefonu řekne, je od té chvíle šifrované.',
    },
  },
  codeEntry: {
    title: 'Zadejte kód ze zařízení Korvel',
    subtitle: 'Teď je na displeji vašeho zařízení.',
    label: 'Šest číslic',
    refused: 'To není kód, který váš Korvel ukazuje. Pro další pokus dostanete nový.',
  },
  pairingSuccess: { title: 'Váš Korvel a tento telefon se už znají' },
  autoconnect: {
    title: 'Připojovat bez ptaní?',
    description:
      'Váš Korvel může tomuto telefonu od teď důvěřovat a připojovat se bez potvrzování. Platby budete dál potvrzovat na zařízení.',
    turnOnButton: 'Zapnout',
    noThanksButton: 'Ne, děkuji',
  },
} satisfies Translated<typeof english>;
