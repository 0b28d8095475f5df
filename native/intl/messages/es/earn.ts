import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {
  zeroApyBadge: 'No rinde nada',
  tokenSettings: {
    tokenTitle: 'Ajustes del token',
    accountTitle: 'Ajustes',
    token: 'Token',
    network: 'Red',
    contract: 'Contrato',
    visibility: 'Mostrar este token',
    visibilityDescription: 'Un token oculto no cuenta en ningún total. Sigue siendo tuyo.',
    accountSettings: 'Ajustes de la cuenta',
  },
} satisfies Translated<typeof english>;
