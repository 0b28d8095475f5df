import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, other {トークン # 種類}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: '読み込めていません',
  staking: 'ステーキング中',
  defaultType: '標準',
  wholeBalanceStaked: '残高のすべてがステーキング中です',
} satisfies Translated<typeof english>;
