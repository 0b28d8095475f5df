import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Comprueba tu copia',
      title: '¿Son correctas tus palabras?',
      description: 'Una palabra equivocada, y la copia no vale nada. Mejor saberlo ahora.',
    },
    step2: {
      callout: 'Solo en el dispositivo',
      title: 'Ten a mano tu tarjeta',
      description:
        'Escribe las palabras en tu Korvel. Las compara con su monedero, y este teléfono nunca las conoce.',
      startButton: 'Empezar en el dispositivo',
    },
  },
  checkBackupScreen: {
    title: 'Escribe tus palabras en tu Korvel',
    disconnected: 'Conecta tu Korvel para continuar',
    stopped: 'La comprobación no ha terminado',
  },
  checkBackupSuccessScreen: { title: 'Tu copia de seguridad es correcta' },
  checkBackupRecapScreen: {
    callout: 'Recuerda',
    title: 'Vuelve a poner la tarjeta en su lugar seguro',
    description: 'Échale un vistazo una vez al año, para saber que aún se puede leer.',
  },
  checkBackupFailScreen: {
    title: 'Estas no son las palabras de este monedero',
    subtitle: 'Quizá leíste mal una palabra, cambiaste dos de sitio o usaste otra tarjeta.',
    helpButton: 'No encuentro el error',
  },
  checkBackupSupportScreen: {
    title: 'Te ayudamos',
    description:
      'Tus monedas están a salvo mientras tengas el dispositivo. Nunca digas tus palabras a nadie, tampoco a nosotros.',
    button: 'Escríbenos',
  },
} satisfies Translated<typeof english>;
