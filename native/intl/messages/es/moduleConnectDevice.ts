import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Conecta y desbloquea tu Korvel',
    status: 'Esperando a tu Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Enciende y desbloquea tu Korvel',
    status: 'Esperando a tu Korvel',
  },
  otherDeviceConnected: 'Conecta «{device}». El dispositivo conectado es otro.',
  pinScreen: { title: 'Escribe tu PIN en tu Korvel' },
  pinKeypad: {
    title: {
      current: 'Escribe tu PIN',
      'new': 'Elige un PIN nuevo',
      confirm: 'Escribe otra vez el PIN nuevo',
    },
    subtitle: 'Tu Korvel muestra dónde está cada cifra. Pulsa aquí en los mismos lugares.',
    key: 'Lugar {place}',
    delete: 'Borrar la última cifra',
    submit: 'Aceptar',
  },
  wrongPin: {
    title: 'Ese no es tu PIN',
    description:
      'Tu Korvel se borra tras demasiados PIN erróneos seguidos. La copia de seguridad de tu monedero lo recupera todo.',
  },
  crossroadsScreen: {
    title: '¿Cómo quieres conectar tu Korvel?',
    bluetooth: { title: 'Sin cable', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Con un cable', subtitle: 'Todos los modelos' },
  },
  helpModal: {
    title: '¿No se conecta?',
    removeButton: 'Quitar un dispositivo de la app',
    pairing: { settings: { goToSettingsButton: 'Abrir los ajustes de Bluetooth' } },
    cable: {
      unlock: 'Desbloquea el dispositivo si muestra un candado.',
      rightCable: 'Usa el cable que venía con él: muchos otros solo cargan.',
      otherApps: 'Cierra otras aplicaciones que usen el dispositivo.',
    },
    bluetooth: {
      near: 'Ten el dispositivo cerca del teléfono y con la pantalla encendida.',
      switchedOn: 'Enciende Bluetooth en ambos.',
      pairAgain:
        'Si el teléfono ve el dispositivo pero no se conecta, quítalo en los ajustes de Bluetooth del teléfono y emparéjalo de nuevo.',
    },
  },
} satisfies Translated<typeof english>;
