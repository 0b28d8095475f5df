import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Mince', defi: 'DeFi', hidden: 'Skryté', inactive: 'Neaktivní' },
    hiddenByUser: 'Skryté vámi',
    unrecognized: 'Neznámé tokeny. Většina těch, které přijdou nevyžádaně, je podvod.',
    noDefiTokens: 'Žádné tokeny, které vynášejí v jiných aplikacích',
    noHiddenTokens: 'Žádné skryté tokeny',
  },
  accountsScreen: {
    title: 'Účty',
    empty: {
      title: 'Zatím žádné účty',
      subtitle: 'Objeví se tu, až připojíte svůj Korvel a zapnete jeho mince.',
    },
    add: {
      title: 'Přidat účet',
      device: { title: 'Z tohoto zařízení Korvel', subtitle: 'Další účet, nebo další mince' },
      watch: { title: 'Sledovat účet', subtitle: 'Uvidíte, co na něm je, i bez jeho zařízení' },
    },
    networkFilter: {
      title: 'Které mince?',
      done: 'Ukázat účty',
      showAllButton: 'Ukázat všechny účty',
    },
  },
  accountSettingsScreen: {
    title: 'Nastavení účtu',
    name: 'Název',
    coin: 'Mince',
    accountType: 'Typ',
    path: 'Cesta',
    renameForm: { title: 'Přejmenovat účet', label: 'Název', submit: 'Použít tento název' },
    showXpub: {
      title: 'Veřejný klíč (XPUB)',
      subtitle: 'Ostatním dovolí tento účet vidět, ne z něj utrácet',
      onDevice: 'Podívejte se na svůj Korvel',
    },
    signAndVerify: {
      title: 'Podepsat a ověřit',
      subtitle: 'Dokázat, že je adresa vaše, nebo takový důkaz ověřit',
    },
    removeCoin: {
      button: 'Vypnout {coin}',
      title: 'Vypnout {coin}?',
      description:
        'Všechny účty této mince z telefonu zmizí, i s názvy, které jste jim dali. Vaše mince zůstanou, kde jsou, a znovu je uvidíte, až ji opět zapnete.',
      confirm: 'Vypnout',
    },
    removeAccount: {
      button: 'Přestat sledovat tento účet',
      title: 'Přestat sledovat tento účet?',
      description: 'Zmizí z tohoto telefonu. {coin} na něm zůstane, kde je.',
      confirm: 'Přestat sledovat',
    },
    xpubBottomSheet: {
      title: 'Veřejný klíč (XPUB)',
      viewOnlyWarning: {
        title: 'Váš Korvel není připojený',
        description:
          'Nemůže potvrdit, že je tento klíč váš. Mince poslané na adresy nesprávného klíče by byly ztracené.',
        primaryButton: 'Přesto ukázat',
        secondaryButton: 'Zpět',
      },
      unverifiedWarning: {
        title: 'Tento klíč nepotvrdilo žádné zařízení',
        subtitle: 'Než se na něj spolehnete, porovnejte ho s tím, který ukazuje váš Korvel.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: 'Neznámé tokeny', emptyTitle: 'Žádné skryté tokeny' },
  },
  tokenSettings: { contractAddress: 'Adresa kontraktu' },
  signAndVerify: {
    tabs: { sign: 'Podepsat', verify: 'Ověřit' },
    message: 'Zpráva',
    address: 'Adresa',
    olderAddresses: 'Nabídnout i starší adresy',
    notAnAddress: 'Toto není adresa této mince. Porovnejte ji s místem, odkud ji máte.',
    notASignature: 'Toto není celý podpis. Zkopírujte ho ještě jednou.',
    signature: 'Podpis',
    publicKey: 'Veřejný klíč',
    format: 'Formát',
    formats: { plain: 'Standardní', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Podepsat na zařízení Korvel',
    signed: 'Podepsáno. Kdo má tyto tři údaje, může si ověřit, že je zpráva od vás.',
    verifyThis: 'Ověřit tento podpis',
    verify: 'Ověřit',
    clear: 'Vymazat',
    verified: 'Podpis je platný: zpráva pochází od vlastníka této adresy.',
    notVerified: 'Podpis nesouhlasí. Zpráva, adresa nebo podpis se změnily.',
    deviceFailed: 'Váš Korvel neodpověděl',
  },
} satisfies Translated<typeof english>;
