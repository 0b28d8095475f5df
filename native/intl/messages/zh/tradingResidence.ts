import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: '您住在哪里？',
    subtitle: '哪些服务商可以卖给您或向您购买，取决于您所在的国家。应用中的其他内容不受影响。',
    country: '国家',
    searchCountry: '搜索国家',
    noCountryFound: '没有这个名称的国家',
    selectCountrySubdivisionLabel: '州或省',
    selectCountrySubdivisionButton: '选择具体地区',
    confirm: '确认',
    skip: '暂时跳过',
  },
} satisfies Translated<typeof english>;
