import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'お住まいはどちらですか',
    subtitle:
      '売買できる事業者はお住まいの国によって変わります。アプリのほかの部分は変わりません。',
    country: '国',
    searchCountry: '国を探す',
    noCountryFound: 'その名前の国はありません',
    selectCountrySubdivisionLabel: '州または県',
    selectCountrySubdivisionButton: '詳しい場所を選ぶ',
    confirm: '確認',
    skip: '今はスキップ',
  },
} satisfies Translated<typeof english>;
