import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Buscar un token',
    listFailed: 'No se ha podido cargar la lista de tokens.',
    enterByHand: 'Introducir un token a mano',
  },
  issuer: 'Emitido por',
  manual: {
    title: '¿Qué token?',
    code: 'Código, como USDC',
    issuer: 'Dirección de su emisor',
    wrongCode: 'Un código tiene hasta 12 letras y cifras.',
    wrongIssuer: 'Esto no es una dirección de Stellar. Compárala con el lugar de donde la tienes.',
    ownAddress: 'Esta es tu propia dirección. Escribe la del emisor.',
    warning:
      'Cualquiera puede ponerle cualquier nombre a un token. Toma la dirección del emisor de su propia página web.',
  },
  activation: {
    title: 'Activar {tokenSymbol}',
    description:
      'En Stellar, una cuenta tiene que aceptar un token antes de poder recibirlo. Mientras lo acepte, no podrás gastar {reserve} de tu saldo.',
    confirm: 'Activar {tokenSymbol}',
    signing: 'Confirma el token en tu Korvel',
    sent: 'Podrás recibir {tokenSymbol} en un momento',
    failed: '{tokenSymbol} no se ha activado',
  },
  deactivation: {
    title: 'Desactivar {tokenSymbol}',
    description:
      'La cuenta ya no podrá recibir {tokenSymbol}, y tú podrás gastar {reserve} de nuevo. Puedes activar el token cuando quieras.',
    confirm: 'Desactivar {tokenSymbol}',
    signing: 'Confirma en tu Korvel',
    sent: '{tokenSymbol} se desactivará en un momento',
    failed: '{tokenSymbol} no se ha desactivado',
    offer: 'No tienes {tokenSymbol}. Desactiva el token para poder gastar {reserve} más.',
  },
  uncertain: {
    title: 'La respuesta se ha perdido',
    description:
      'El cambio en {tokenSymbol} aún puede llegar. Mira la cuenta en unos minutos antes de intentarlo de nuevo.',
  },
  obstacles: {
    notEmpty: 'Primero envía a otro sitio los {tokenSymbol} que tienes.',
    alreadyHeld: 'Esta cuenta ya puede recibir {tokenSymbol}.',
    noFee: 'Tu saldo no alcanza para pagar la comisión.',
    notEnoughCoins: 'Necesitas {reserve} y la comisión en tu saldo.',
  },
} satisfies Translated<typeof english>;
