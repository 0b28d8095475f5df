import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Monedas', defi: 'DeFi', hidden: 'Ocultos', inactive: 'Inactivos' },
    hiddenByUser: 'Ocultos por ti',
    unrecognized: 'Tokens desconocidos. Casi todos los que llegan sin pedirlos son una estafa.',
    noDefiTokens: 'No hay tokens que rindan en otras aplicaciones',
    noHiddenTokens: 'No hay tokens ocultos',
  },
  accountsScreen: {
    title: 'Cuentas',
    empty: {
      title: 'Aún no hay cuentas',
      subtitle: 'Aparecerán aquí cuando tu Korvel esté conectado y sus monedas activadas.',
    },
    add: {
      title: 'Añadir una cuenta',
      device: { title: 'De este Korvel', subtitle: 'Otra cuenta, u otra moneda' },
      watch: { title: 'Observar una', subtitle: 'Ver lo que contiene, sin su dispositivo' },
    },
    networkFilter: {
      title: '¿Qué monedas?',
      done: 'Mostrar las cuentas',
      showAllButton: 'Mostrar todas las cuentas',
    },
  },
  accountSettingsScreen: {
    title: 'Ajustes de la cuenta',
    name: 'Nombre',
    coin: 'Moneda',
    accountType: 'Tipo',
    path: 'Ruta',
    renameForm: {
      title: 'Cambiar el nombre de la cuenta',
      label: 'Nombre',
      submit: 'Usar este nombre',
    },
    showXpub: {
      title: 'Clave pública (XPUB)',
      subtitle: 'Permite a otros ver esta cuenta, no gastar de ella',
      onDevice: 'Mira tu Korvel',
    },
    signAndVerify: {
      title: 'Firmar y verificar',
      subtitle: 'Demostrar que una dirección es tuya, o comprobar una prueba',
    },
    removeCoin: {
      button: 'Desactivar {coin}',
      title: '¿Desactivar {coin}?',
      description:
        'Todas sus cuentas desaparecen de este teléfono, con los nombres que les pusiste. Tus monedas se quedan donde están, y volverás a verlas cuando la actives de nuevo.',
      confirm: 'Desactivar',
    },
    removeAccount: {
      button: 'Dejar de observar esta cuenta',
      title: '¿Dejar de observar esta cuenta?',
      description: 'Desaparece de este teléfono. Su {coin} se queda donde está.',
      confirm: 'Dejar de observar',
    },
    xpubBottomSheet: {
      title: 'Clave pública (XPUB)',
      viewOnlyWarning: {
        title: 'Tu Korvel no está conectado',
        description:
          'No puede confirmar que esta clave sea tuya. Las monedas enviadas a direcciones de una clave equivocada se perderían.',
        primaryButton: 'Mostrarla de todos modos',
        secondaryButton: 'Volver',
      },
      unverifiedWarning: {
        title: 'Ningún dispositivo ha confirmado esta clave',
        subtitle: 'Compárala con la de tu Korvel antes de fiarte de ella.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: 'Tokens desconocidos', emptyTitle: 'No hay tokens ocultos' },
  },
  tokenSettings: { contractAddress: 'Dirección del contrato' },
  signAndVerify: {
    tabs: { sign: 'Firmar', verify: 'Verificar' },
    message: 'Mensaje',
    address: 'Dirección',
    olderAddresses: 'Ofrecer también direcciones antiguas',
    notAnAddress:
      'Esto no es una dirección de esta moneda. Compárala con el lugar de donde la tienes.',
    notASignature: 'La firma no está completa. Cópiala otra vez.',
    signature: 'Firma',
    publicKey: 'Clave pública',
    format: 'Formato',
    formats: { plain: 'Estándar', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Firmar en mi Korvel',
    signed: 'Firmado. Quien tenga estos tres datos puede comprobar que el mensaje es tuyo.',
    verifyThis: 'Comprobar esta firma',
    verify: 'Verificar',
    clear: 'Borrar',
    verified: 'La firma es válida: el mensaje viene del dueño de esta dirección.',
    notVerified: 'La firma no coincide. Se ha cambiado el mensaje, la dirección o la firma.',
    deviceFailed: 'Tu Korvel no ha respondido',
  },
} satisfies Translated<typeof english>;
