import type { Translated } from '../../catalogue';
import type english from '../en/forms';

export default {
  errors: { mixed: { required: 'Hace falta rellenarlo.' }, string: { max: 'Es demasiado largo.' } },
  hideText: 'Ocultar el texto',
  showText: 'Mostrar el texto',
  switchAmountInputs: 'Escribir el importe en la otra unidad',
} satisfies Translated<typeof english>;
