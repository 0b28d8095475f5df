import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: 'Recibir {coin}',
  discovery: 'Buscando tus cuentas…',
  qrCode: 'La dirección como código QR',
  verify: 'Comprobar en mi Korvel',
  confirmed: 'Confirmada en tu Korvel',
  share: 'Compartir',
  copyFailed: 'No se ha podido copiar la dirección.',
  watchOnlyWarning:
    'Esta cuenta solo la observas. Ningún dispositivo puede confirmar que la dirección es tuya: compárala antes de usarla.',
  destinationTag:
    'Los {coinSymbol} que llegan a esta dirección no necesitan tag de destino ni memo. <link>Por qué algunos lo piden</link>',
  crossroads: {
    title: '¿Qué quieres recibir?',
    own: 'Tus monedas',
    others: 'Otras monedas',
    onNetwork: 'en {networkName}',
  },
  accounts: { title: '¿En qué cuenta?' },
  copiedSheet: {
    title: 'Dirección copiada',
    description:
      'Las aplicaciones dañinas pueden cambiar lo que copias. Pega la dirección y después compárala con la de tu Korvel.',
  },
  sharedSheet: {
    title: 'Dirección compartida',
    description:
      'Puede haber cambiado por el camino. Pregunta qué ha llegado y compáralo con la dirección de tu Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Las direcciones de Cardano son largas. Tu Korvel muestra esta en varias páginas.',
      sharedAssetsAndTokens:
        'El ether y todos los tokens de Ethereum llegan a esta misma dirección.',
      token: 'Recibe este token solo en {networkName}. En otra red se perdería.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Compara lo que has pegado con la dirección de tu Korvel',
    sharedTitle: 'Compara lo que ha llegado con la dirección de tu Korvel',
    verifiedTitle: '¿Es esta la dirección de tu Korvel?',
  },
  verificationAlerts: {
    refused: {
      title: 'No has confirmado la dirección',
      description:
        'Si tu Korvel ha mostrado una dirección distinta a la de este teléfono, no uses ninguna de las dos y escribe a nuestro soporte.',
    },
    otherPassphrase: {
      title: 'Esta cuenta tiene otra passphrase',
      description: 'Abre el monedero al que pertenece y comprueba la dirección de nuevo.',
    },
    failed: {
      title: 'La dirección no se ha comprobado',
      description: 'Tu Korvel no ha respondido. Conéctalo, desbloquéalo e inténtalo de nuevo.',
    },
  },
  foreignAddress: {
    title: 'No uses esta dirección',
    description:
      'La dirección que ha recibido la aplicación no es de tu monedero. Las monedas enviadas a ella podrían perderse. Actualiza la aplicación, y escribe a nuestro soporte si vuelve a ocurrir.',
  },
  addressList: {
    title: 'Direcciones',
    openButtonAccessibilityLabel: 'Todas las direcciones de esta cuenta',
    fresh: 'Nueva',
    add: 'Nueva dirección',
    noMore: 'Usa primero una de estas. Más allá, otros monederos no encontrarían tus monedas.',
  },
  addressDetail: {
    title: 'Dirección',
    received: 'recibido',
    unused: 'Aún sin usar',
    reuseWarning:
      'Esta dirección sigue funcionando. Quien la conoce ve todo lo que ha llegado a ella: una nueva lo mantiene aparte. <link>Más información</link>',
  },
  deviceCompromisedScreen: {
    title: 'La recepción está desactivada: puede que este dispositivo no sea seguro',
  },
} satisfies Translated<typeof english>;
