import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Přidat účet',
  adding: 'Korvel hledá účet …',
  searching: 'Hledají se vaše účty …',
  found: { title: 'Který účet?' },
  typeDecision: {
    title: 'Další účet {coin}',
    description: 'Obvyklý typ účtu má nízké poplatky a funguje všude.',
    addNormal: 'Přidat',
    chooseType: 'Zvolit jiný typ',
  },
  selectType: { title: 'Typ účtu {coin}', add: 'Přidat tento účet' },
  types: {
    bitcoin: {
      normal:
        'Nízké poplatky a platit na něj umí každá peněženka. Pro většinu lidí nejlepší volba.',
      taproot: 'Nejnovější typ. Některé peněženky na něj zatím platit neumějí.',
      segwit: 'Vyšší poplatky. Pro peněženky, které neznají novější typy.',
      legacy: 'Nejstarší typ s nejvyššími poplatky. Pro staré mince.',
    },
  },
  alerts: {
    generalError: {
      title: 'Účet se nepřidal',
      description:
        'Zkontrolujte, zda je váš Korvel připojený a odemčený a telefon online, a zkuste to znovu. Nic se nezměnilo.',
    },
    passphrase: {
      title: 'Tato peněženka má jinou passphrase',
      description: 'Otevřete peněženku znovu její vlastní passphrase a pak účet přidejte.',
    },
    tooManyAccounts: {
      title: 'Víc už nejde',
      description: 'Tato peněženka má deset účtů tohoto typu. Použijte některý z nich.',
    },
    anotherEmptyAccount: {
      title: 'Máte nepoužitý účet',
      description: 'Nejdřív použijte ten. Účet, který by následoval, by jiné peněženky nenašly.',
    },
  },
} satisfies Translated<typeof english>;
