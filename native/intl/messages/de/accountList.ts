import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, one {# Token} other {# Token}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: 'Nicht geladen',
  staking: 'Gestakt',
  defaultType: 'Standard',
  wholeBalanceStaked: 'Ihr ganzes Guthaben ist gestakt',
} satisfies Translated<typeof english>;
