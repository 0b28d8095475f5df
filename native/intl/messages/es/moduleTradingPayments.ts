import type { Translated } from '../../catalogue';
import type english from '../en/moduleTradingPayments';

export default {
  sending: {
    fee: 'Comisión de red',
    choose: 'Elegir',
    all: 'Todo: {amount}',
    tooMuch: 'Descontada la comisión, puedes usar como máximo {amount}.',
    moreThanThere: 'Esta cuenta tiene {amount}.',
    feeAtMost: 'Comisión de red, como máximo',
    checkSale: 'Revisar la venta',
    checkSwap: 'Revisar el intercambio',
    done: 'Listo',
    revoke: 'Anular el permiso del exchange',
    passedOver:
      'Hay exchanges que lo ofrecen, pero sus últimas órdenes no eran lo prometido o no se podían leer.',
    showPassedOver: 'Volver a mostrarlos',
    sameCoin: 'Elige dos monedas distintas.',
    noCoins: 'En este monedero no hay nada con lo que operar.',
    needsDevice: 'Para vender o cambiar, conecta tu dispositivo o elige uno de sus monederos.',
  },
  faults: {
    title: 'Esto no es lo que has confirmado',
    nothingSent: 'No se ha firmado ni enviado nada.',
    order: '{companyName} ha respondido con otra orden.',
    coin: '{companyName} quiere una moneda distinta de la acordada.',
    amount: '{companyName} quiere otro importe, o da menos de lo acordado.',
    address: '{companyName} no ha dado una dirección válida para tus monedas.',
    sender: '{companyName} quiere las monedas de una cuenta que no es tuya.',
    receiver: '{companyName} pagaría a otra persona.',
    allowance: '{companyName} quiere llevarse más monedas de las que has elegido, u otras.',
    unreadable: 'No se puede saber qué haría {companyName} con tus monedas.',
    others: 'Ver la siguiente mejor oferta',
  },
  failures: {
    title: 'La orden no se ha hecho',
    deviceCompromised:
      'Tu dispositivo no ha superado una comprobación, así que no se da a nadie ninguna dirección suya. No se ha enviado nada.',
    foreignAddress:
      'El servidor ha dado una dirección que no es tuya. No se ha enviado nada: comprueba el servidor en los ajustes de esta red.',
    notConfirmed: 'Antes hay que confirmar la dirección en tu dispositivo. No se ha enviado nada.',
    refused: '{companyName} ha rechazado la orden. No se ha enviado nada.',
    noReceiver:
      'Ahora hay otro monedero seleccionado. Vuelve atrás y elige a dónde van las monedas.',
    reserve:
      'Una cuenta nueva necesita al menos {amount}; si no, las monedas nunca llegan. Intercambia más, o elige una cuenta que ya uses.',
    trustLine:
      'Esta cuenta aún no acepta {coin}. Activa antes el token en la cuenta, o elige otra.',
    service: 'El servicio de trading no responde como debería. No se ha enviado nada.',
    silent: 'El servicio de trading no responde. No se ha enviado nada.',
    offline: 'No tienes conexión. No se ha enviado nada.',
    paid: 'Esta orden ya está pagada.',
    expired: 'La oferta ha terminado. No se ha enviado nada: necesitas una nueva.',
  },
  compose: {
    fee: 'No alcanza para la comisión: necesitas {amount} más en esta cuenta.',
    feeUnknown: 'En esta cuenta no hay suficiente {coin} para la comisión.',
    balance: 'En esta cuenta ya no hay monedas suficientes.',
    fees: 'No se ha podido averiguar la comisión de red. No se ha enviado nada.',
    failed: 'No se puede preparar el pago. No se ha enviado nada.',
  },
  error: {
    deviceOfflineDescription:
      'Tu teléfono no tiene conexión. Conéctalo a internet e inténtalo de nuevo.',
  },
  worse: 'El precio ha cambiado: ahora recibes {amount}, no {before}.',
  tradeFee: 'Comisión de red',
  sale: {
    title: 'Envía las monedas',
    waitsForPage: 'Abre la página de {companyName} para terminar allí la orden.',
    openPage: 'Abrir {companyName}',
    ready: '{companyName} espera tus monedas.',
    destination: '{companyName} las recibe en esta dirección',
    tag: 'Tag',
    memo: 'Memo',
    continue: 'Confirmar en el dispositivo',
    bankAccount: 'El dinero va a',
    notVerified: 'Sin verificar',
    sell: 'Vender',
  },
  tradingExchangePreviewScreen: {
    title: 'Revisa el intercambio',
    fromAccount: 'Pagas',
    toAccount: 'Recibes',
    atLeast: 'Recibes al menos',
    confirmationAlertTitle: 'La orden no se ha podido hacer',
    eip712Info: {
      bullet1: 'Firmas una orden, no un pago.',
      bullet2: 'El exchange la ejecuta por ti y paga la comisión de red.',
      bullet3: 'Si nadie la ejecuta a tiempo, tus monedas se quedan donde están.',
    },
    contract: 'Contrato del exchange',
  },
  transactionSimulation: { title: 'Prueba', simulating: 'Haciendo una prueba…' },
  issues: {
    'slippage-too-low': {
      title: 'Este intercambio fallaría',
      description:
        'El precio se ha movido más de lo que permites. Elige abajo una variación mayor.',
    },
    'high-risk': { title: 'No firmes esto', description: 'Este contrato es conocido por robar.' },
    'high-risk-with-price-impact': {
      title: 'No firmes esto',
      description: 'Este contrato es conocido por robar, y se perdería el {share} del valor.',
    },
    'price-impact': {
      title: 'Perderías el {share}',
      description: 'Esa es la diferencia entre lo que pagas y lo que recibes.',
    },
    nothing: {
      title: 'No recibirías nada',
      description: 'En la prueba, este intercambio no trae nada a tu cuenta. No se puede firmar.',
    },
    untold: {
      title: 'No se puede saber qué recibes',
      description: 'Este intercambio no se ha podido probar, y sus datos tampoco lo dicen.',
    },
    accept: 'Conozco el riesgo y quiero seguir',
  },
  slippage: {
    title: '¿Cuánto puede moverse el precio?',
    limit: 'Variación máxima',
    description: 'Si se mueve más antes de que llegue tu intercambio, no se intercambia nada.',
    custom: 'Otro límite',
    apply: 'Pedir una oferta nueva',
    validation: {
      required: 'Escribe un límite.',
      notNumber: 'Escribe un número.',
      outOfRange: 'Escribe un número entre {min} y {max}.',
    },
  },
  confirmApprovalError: 'No se ha podido preparar el permiso. No se ha firmado nada.',
  tradingExchangeApprovalScreen: {
    title: '¿Permitir que {companyName} disponga de tus {coin}?',
    description: 'Un exchange de la red necesita tu permiso para poder intercambiar un token.',
    amount: 'Importe permitido',
    spender: 'Contrato del exchange',
    unlimitedLabel: 'Todo, ahora y más adelante',
    continue: 'Permitir en el dispositivo',
  },
  tradingExchangeRevokeScreen: {
    title: '¿Anular el permiso anterior?',
    description:
      'En {coin}, un permiso no se puede cambiar: hay que anular el anterior antes de dar uno nuevo.',
    plainDescription: 'Después, el exchange ya no podrá disponer de tus {coin}.',
    amount: 'Permitido hasta ahora',
    continue: 'Anular en el dispositivo',
  },
  exchangeApprovalLimitSheet: {
    title: '¿De cuánto puede disponer?',
    minimalCard: {
      title: 'Solo para este intercambio',
      description: 'El próximo necesitará un permiso nuevo.',
    },
    unlimitedCard: {
      title: 'Todo',
      description: 'Los próximos intercambios de este token no necesitarán permiso.',
      alert: 'Si algún día atacan el contrato, podrían robarte todos tus {coinSymbol}.',
    },
  },
  approvalSteps: {
    approve: 'Permitir {coin} a {companyName}',
    increase: 'Permitir más {coin} a {companyName}',
    revoke: 'Anular el permiso anterior',
    swap: 'Intercambiar',
    onDevice: 'Lo confirmas en el dispositivo',
    waiting: 'Firmado: la red lo está registrando',
  },
  tradingConfirmationScreen: {
    approveHeaderTitle: 'Permitiendo {symbol}',
    revokeHeaderTitle: 'Anulando el permiso de {symbol}',
    exploreInBlockchain: 'Ver en el explorador',
    goesOn:
      'Sigue por sí solo. No se intercambia nada antes de que lo confirmes en el dispositivo.',
    goesOnRevoked: 'Termina por sí solo en cuanto la red lo haya registrado.',
    failed:
      'La red lo ha rechazado. Solo has pagado la comisión: vuelve atrás e inténtalo de nuevo.',
  },
  tradingReviewOutputs: {
    expiredAlert: {
      title: 'La oferta ha terminado',
      description: 'No se ha enviado nada.',
      button: 'Pedir una oferta nueva',
    },
  },
  review: {
    send: 'Enviar',
    askAgain: 'Volver a preguntar',
    notSigned: {
      title: 'Sin firmar',
      description: 'No se ha aceptado en el dispositivo. No se ha enviado nada.',
    },
    wouldFail: {
      title: 'Esto fallaría',
      description:
        'La red lo ha probado, y falla. No se ha enviado nada: vuelve atrás y pide una oferta nueva.',
    },
    refused: {
      title: 'La red lo ha rechazado',
      description: 'No se ha enviado nada. Vuelve atrás: allí el pago se prepara de nuevo.',
    },
    unsigned: {
      title: 'Esta no es la solicitud del proveedor',
      description:
        'Lo que pagarías no es lo que el proveedor ha firmado. No se ha firmado ni enviado nada.',
    },
    uncertain: {
      title: 'Aún puede llegar',
      description:
        'La respuesta se ha perdido. Si lo intentas de nuevo, se envía exactamente el mismo pago, así que no puedes pagar dos veces.',
    },
  },
} satisfies Translated<typeof english>;
