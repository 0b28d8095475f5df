import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: 'Onde você mora?',
    subtitle:
      'Do seu país depende quais provedores podem vender para você ou comprar de você. Nada mais no aplicativo.',
    country: 'País',
    searchCountry: 'Procurar um país',
    noCountryFound: 'Nenhum país com esse nome',
    selectCountrySubdivisionLabel: 'Estado ou província',
    selectCountrySubdivisionButton: 'Dizer onde exatamente',
    confirm: 'Confirmar',
    skip: 'Pular por enquanto',
  },
} satisfies Translated<typeof english>;
