import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, one {# token} other {# tokens}}',
  unnamedAccount: '{coin} n.º {number}',
  failedAccount: 'Sin cargar',
  staking: 'En staking',
  defaultType: 'Predeterminado',
  wholeBalanceStaked: 'Todo tu saldo está en staking',
} satisfies Translated<typeof english>;
