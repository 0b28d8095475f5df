import type { Translated } from '../../catalogue';
import type english from '../en/accountList';

export default {
  numberOfTokens:
    '{numberOfTokens, plural, one {# token} few {# tokeny} many {# tokenu} other {# tokenů}}',
} satisfies Translated<typeof english>;
