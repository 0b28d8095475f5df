import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens: '{numberOfTokens, plural, one {# jeton} other {# jetons}}',
  unnamedAccount: '{coin} nº {number}',
  failedAccount: 'Non chargé',
  staking: 'En staking',
  defaultType: 'Par défaut',
  wholeBalanceStaked: 'Tout votre solde est en staking',
} satisfies Translated<typeof english>;
