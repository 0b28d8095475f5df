import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, one {# token} other {# tokens}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: 'Não carregada',
  staking: 'Em staking',
  defaultType: 'Padrão',
  wholeBalanceStaked: 'Todo o seu saldo está em staking',
} satisfies Translated<typeof english>;
