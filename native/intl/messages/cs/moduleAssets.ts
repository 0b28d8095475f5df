import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Cena',
      unknown: 'Cena teď není známa',
      weekChange: '{change} za 7 dní',
      noHistory: 'Dřívější ceny teď nejsou k dispozici.',
      line: 'Vývoj ceny v čase',
    },
    earnSection: {
      title: 'Výnosy',
      link: 'Podívat se jak',
      available: 'Volné',
      unstaked: 'Mimo staking',
      staked: 'Ve stakingu',
    },
    balanceSection: {
      title: 'Máte',
      accounts: '{count, plural, one {# účet} few {# účty} many {# účtu} other {# účtů}}',
    },
    accountsSheet: { title: 'Vaše účty' },
    hidden: {
      hiddenByUser: 'Tento token jste skryli. Nepočítá se do žádného součtu.',
      unrecognized:
        'Tento token nikdo nezná. Většina těch, které přijdou nevyžádaně, je podvod: neotvírejte žádný odkaz v jejich názvu.',
      show: 'Ukazovat v mých seznamech',
    },
    settings: {
      title: 'Více o této minci',
      network: 'Síť',
      policyId: 'Policy ID',
      viewInExplorer: 'Zobrazit v průzkumníku',
      chooseAccount: 'Vyberte účet',
    },
  },
  hiddenTokensScreen: { title: 'Skryté tokeny', hiddenByUserSection: 'Skryté vámi' },
} satisfies Translated<typeof english>;
