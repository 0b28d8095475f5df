import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'いまいる場所では取引できません',
    tradingTypeDisabledTitle: '「{tradingType}」は現在停止中です',
  },
} satisfies Translated<typeof english>;
