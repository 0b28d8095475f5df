import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens:
    '{numberOfTokens, plural, one {# token} few {# tokeny} many {# tokenu} other {# tokenů}}',
  unnamedAccount: '{coin} č. {number}',
  failedAccount: 'Nenačteno',
  staking: 'Ve stakingu',
  defaultType: 'Výchozí',
  wholeBalanceStaked: 'Celý váš zůstatek je ve stakingu',
} satisfies Translated<typeof english>;
