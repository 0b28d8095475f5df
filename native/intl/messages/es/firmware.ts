import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Actualiza tu Korvel', install: 'Instala el firmware' },
    subtitle: 'Tarda unos minutos, y mientras tanto no se puede hacer nada más.',
    list: {
      item1: {
        update: 'La actualización tarda unos dos minutos.',
        install: 'La instalación tarda unos dos minutos.',
      },
      item2: '<b>No desconectes</b> tu Korvel y deja esta pantalla abierta.',
      item3: {
        update: 'Tu monedero <b>se queda en el dispositivo</b>, y tus monedas donde están.',
        install: 'El dispositivo acepta <b>solo firmware firmado por su fabricante</b>.',
      },
    },
    updateButton: 'Actualizar ahora',
    installButton: 'Instalar ahora',
    cancelButton: 'Ahora no',
  },
  firmwareUpdateScreen: { updateFirmware: 'Actualizar el firmware', skipButton: 'Ahora no' },
  seedBottomSheet: {
    title: '¿Tienes la copia de seguridad de tu monedero?',
    description:
      'Una actualización deja tu monedero como está. Si aun así algo sale mal, solo la copia de seguridad lo recupera.',
    continueButton: 'La tengo',
    checkBackupButton: 'Comprobar antes mi copia',
  },
  changelog: {
    button: 'Novedades',
    title: 'Novedades',
    unknown: 'No se sabe nada de esta versión.',
  },
  installation: {
    keepConnected:
      'Deja tu Korvel conectado y esta pantalla abierta. Si se interrumpe, instala de nuevo: no se pierde nada.',
    loading: { title: 'Descargando el firmware', subtitle: 'Tarda un momento.' },
    confirming: { title: 'Continúa en tu Korvel', subtitle: 'Su pantalla te pide que confirmes.' },
    disconnecting: {
      title: 'Desconecta tu Korvel',
      subtitle: 'La instalación empieza cuando lo vuelvas a conectar.',
    },
    reconnecting: {
      title: 'Mantén pulsados ambos botones y conéctalo',
      subtitle: 'Suéltalos cuando su pantalla diga que está en modo bootloader.',
    },
    installing: { title: 'Instalando el firmware {version}', subtitle: '{progress} %' },
    installingOnTheWay: {
      title: 'Preparando tu Korvel',
      subtitle: '{progress} %. Después viene otra instalación.',
    },
    restarting: { title: 'Tu Korvel se está reiniciando', subtitle: 'Tarda un momento.' },
    finished: { title: 'El firmware nuevo está instalado', subtitle: 'Tu Korvel está al día.' },
    cancelled: { title: 'No se ha instalado nada', subtitle: 'Tu Korvel está como antes.' },
    failed: {
      disconnected: {
        title: 'Tu Korvel se ha desconectado',
        subtitle: 'Conéctalo de nuevo y vuelve a intentarlo. No se ha perdido nada.',
      },
      other: {
        title: 'El firmware no se ha instalado',
        subtitle: 'Tus monedas están a salvo. Inténtalo de nuevo, si puede ser con otro cable.',
      },
    },
  },
  stuck: {
    button: '¿Ya no pasa nada?',
    title: '¿Se ha atascado la instalación?',
    question:
      'Mira tu Korvel. Mientras su pantalla muestre una barra que avanza, todo va bien, aunque tarde.',
    next: 'No avanza',
    tips: {
      wait: 'Espera dos minutos más: algunos pasos no muestran nada.',
      reconnect: 'Después desconecta tu Korvel y conéctalo de nuevo, con otro cable si tienes.',
      again: 'Empieza de nuevo la instalación. No se ha perdido nada.',
    },
  },
  changeLanguage: {
    success: 'Tu Korvel ahora habla {languageName}',
    failure: {
      title: 'El idioma no se ha cambiado',
      description:
        'Deja tu Korvel conectado e inténtalo de nuevo. Si no funciona, actualiza su firmware.',
    },
  },
} satisfies Translated<typeof english>;
