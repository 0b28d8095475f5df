import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Otra aplicación usa tu Korvel',
    description: 'Solo puede responder a una a la vez.',
    appendix: {
      bullet1: 'Termina lo que estés haciendo en la otra aplicación o pestaña del navegador.',
      bullet2: 'Después usa tu Korvel aquí. La otra aplicación perderá la conexión.',
    },
    button: 'Usar aquí',
  },
  unsupportedFirmwareModal: {
    title: 'El firmware de tu Korvel es demasiado antiguo',
    description:
      'Tus monedas están a salvo. Velto necesita un firmware más nuevo para trabajar con ellas.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'Cómo actualizarlo',
    lines: {
      '1': 'Abre la versión web de Velto en un ordenador.',
      '2': 'Conecta allí tu Korvel e instala la actualización.',
      '3': 'Conéctalo aquí de nuevo.',
    },
  },
  noSeedWithFWModal: {
    title: 'Tu Korvel está listo para configurarse',
    description:
      'Aún no tiene ningún monedero. Crea o recupera uno en la versión web de Velto y después conéctalo aquí de nuevo.',
    primaryButton: 'Configurar en el navegador',
  },
  noSeedModal: {
    title: 'Configura primero tu Korvel',
    description: 'Aún no tiene firmware ni monedero.',
    appendix: {
      title: 'En la versión web de Velto',
      lines: {
        '1': 'Instala el firmware.',
        '2': 'Crea un monedero, o recupera uno desde su copia de seguridad.',
        '3': 'Tu Korvel funcionará entonces también aquí.',
      },
    },
    primaryButton: 'Configurar en el navegador',
  },
  genericErrorModal: {
    title: 'Tu Korvel no responde',
    description:
      'Tus monedas están a salvo. Desconecta el dispositivo y vuelve a conectarlo, si puede ser con otro cable.',
    buttons: { reconnect: 'Conectar de nuevo', help: 'Obtener ayuda' },
  },
  alerts: {
    lowBattery: {
      title: 'Carga primero tu Korvel',
      description:
        'Su batería está por debajo del {percentage} %, y una actualización no debe interrumpirse. Carga el dispositivo e inténtalo de nuevo.',
    },
    authenticityCheck: {
      title: 'La comprobación no ha terminado',
      description: 'Así que aún no se sabe nada. Comprueba tu Korvel antes de usarlo.',
    },
  },
  dangerBanner: {
    title: 'Este Korvel no ha superado una comprobación de seguridad. No lo uses.',
    button: 'Preguntar a nuestro soporte',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'No se ha podido comprobar el firmware de tu Korvel. Velto lo intentará de nuevo por sí solo.',
  },
} satisfies Translated<typeof english>;
