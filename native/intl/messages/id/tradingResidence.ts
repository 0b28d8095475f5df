import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'Di mana Anda tinggal?',
    subtitle:
      'Penyedia mana yang boleh menjual kepada Anda atau membeli dari Anda bergantung pada negara Anda. Selain itu tidak ada yang berubah di aplikasi.',
    country: 'Negara',
    searchCountry: 'Cari negara',
    noCountryFound: 'Tidak ada negara dengan nama itu',
    selectCountrySubdivisionLabel: 'Negara bagian atau provinsi',
    selectCountrySubdivisionButton: 'Pilih wilayahnya',
    confirm: 'Konfirmasi',
    skip: 'Lewati untuk sekarang',
  },
} satisfies Translated<typeof english>;
