import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: '您所在的地区不提供交易',
    tradingTypeDisabledTitle: '“{tradingType}”目前已停用',
  },
} satisfies Translated<typeof english>;
