import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, other {# token}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: 'Belum dimuat',
  staking: 'Di-stake',
  defaultType: 'Standar',
  wholeBalanceStaked: 'Seluruh saldo Anda sedang di-stake',
} satisfies Translated<typeof english>;
