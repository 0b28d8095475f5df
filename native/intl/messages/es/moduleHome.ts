import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Mi cartera',
  unknownTotal: 'Valor desconocido',
  withoutPrice: 'Sin {coins}: ahora no se conoce su precio.',
  actions: {
    connectDevice: 'Conectar',
    findAccounts: 'Intentar de nuevo',
    unlock: 'Desbloquear',
    pair: 'Continuar',
    takeDevice: 'Usar aquí',
  },
  discovery: {
    failedCoins:
      'No se han podido leer todas las cuentas: {coins}. Lo que contienen no está en el total.',
    unfinished: 'La búsqueda de cuentas no ha llegado al final. Pueden faltar algunas.',
  },
  emptyPassphraseWallet: {
    title:
      'Este monedero con passphrase es nuevo y está vacío. Si esperabas dinero aquí, antes usaste otra passphrase.',
    button: 'Probar otra passphrase',
  },
  emptyState: {
    noDevice: {
      title: 'Conecta tu Korvel',
      subtitle: 'Velto encontrará tus cuentas y mostrará lo que contienen.',
    },
    deviceAway: {
      title: 'Tu Korvel no está conectado',
      subtitle: 'Aún no se conoce ninguna cuenta de este monedero. Tu dispositivo las encuentra.',
    },
    discoveryNotFinished: {
      title: 'Aún no se han encontrado tus cuentas',
      subtitle:
        'La búsqueda no ha llegado al final. Deja tu Korvel conectado e inténtalo de nuevo.',
    },
    locked: {
      title: 'Tu Korvel está bloqueado',
      subtitle: 'Desbloquéalo y Velto encontrará tus cuentas.',
    },
    notPaired: {
      title: 'Permite que Velto use tu Korvel',
      subtitle:
        'El dispositivo te pide que confirmes y puede mostrar un código para escribirlo aquí.',
    },
    usedElsewhere: {
      title: 'Otra aplicación usa tu Korvel',
      subtitle: 'Solo puede responder a una a la vez.',
    },
    withoutWallet: { title: 'En este Korvel aún no hay ningún monedero' },
    needsFirmware: {
      title: 'Tu Korvel no se puede usar ahora',
      subtitle:
        'Espera su firmware. Si no has empezado una actualización, desconecta el dispositivo y vuelve a conectarlo.',
    },
    unreadable: {
      title: 'Tu Korvel no responde',
      subtitle: 'Desconéctalo y vuelve a conectarlo, si puede ser con otro cable.',
    },
    busy: { title: 'Un momento', subtitle: 'Tu Korvel está ocupado con otra cosa.' },
  },
} satisfies Translated<typeof english>;
