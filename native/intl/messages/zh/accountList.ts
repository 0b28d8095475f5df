import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, other {# 种代币}}',
  unnamedAccount: '{coin} #{number}',
  failedAccount: '未加载',
  staking: '质押中',
  defaultType: '默认',
  wholeBalanceStaked: '您的全部余额都在质押中',
} satisfies Translated<typeof english>;
