import type { Translated } from '../../catalogue';
import type english from '../en/tradingResidence';

export default {
  locationSettings: {
    title: '¿Dónde vives?',
    subtitle:
      'De tu país depende qué proveedores pueden venderte o comprarte. Nada más en la aplicación.',
    country: 'País',
    searchCountry: 'Buscar un país',
    noCountryFound: 'No hay ningún país con ese nombre',
    selectCountrySubdivisionLabel: 'Estado o provincia',
    selectCountrySubdivisionButton: 'Indicar dónde exactamente',
    confirm: 'Confirmar',
    skip: 'Omitir por ahora',
  },
} satisfies Translated<typeof english>;
