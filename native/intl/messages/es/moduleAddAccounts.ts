import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Añadir una cuenta',
  adding: 'Pidiendo la cuenta a tu Korvel…',
  searching: 'Buscando tus cuentas…',
  found: { title: '¿Qué cuenta?' },
  typeDecision: {
    title: 'Otra cuenta de {coin}',
    description: 'El tipo de cuenta habitual tiene comisiones bajas y funciona en todas partes.',
    addNormal: 'Añadirla',
    chooseType: 'Elegir otro tipo',
  },
  selectType: { title: 'Tipo de cuenta de {coin}', add: 'Añadir esta cuenta' },
  types: {
    bitcoin: {
      normal:
        'Comisiones bajas, y cualquier monedero puede pagarle. La mejor opción para casi todos.',
      taproot: 'El tipo más nuevo. Algunos monederos aún no pueden pagarle.',
      segwit: 'Comisiones más altas. Para monederos que no conocen los tipos más nuevos.',
      legacy: 'El tipo más antiguo, con las comisiones más altas. Para monedas antiguas.',
    },
  },
  alerts: {
    generalError: {
      title: 'La cuenta no se ha añadido',
      description:
        'Comprueba que tu Korvel está conectado y desbloqueado y que tu teléfono tiene conexión, e inténtalo de nuevo. No ha cambiado nada.',
    },
    passphrase: {
      title: 'Este monedero tiene otra passphrase',
      description: 'Abre el monedero de nuevo con su propia passphrase y después añade la cuenta.',
    },
    tooManyAccounts: {
      title: 'Ya no caben más',
      description: 'Este monedero tiene diez cuentas de este tipo. Usa una de ellas.',
    },
    anotherEmptyAccount: {
      title: 'Tienes una cuenta sin usar',
      description: 'Usa primero esa. Otros monederos no encontrarían una cuenta posterior.',
    },
  },
} satisfies Translated<typeof english>;
