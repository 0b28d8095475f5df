import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Copiado',
  pickImageButton: 'Elegir una imagen',
  pickImageError: 'No había ningún código QR legible. Prueba con otra imagen.',
  deniedWarning: {
    title: 'La cámara está apagada',
    description: 'Velto la usa para leer códigos QR, y no guarda imágenes.',
    grantPermissionButton: 'Abrir los ajustes',
    browserHint: 'Permite la cámara para esta página en tu navegador y después abre esto de nuevo.',
  },
  missingCamera: {
    title: 'Aquí no hay cámara',
    description: 'Elige en su lugar una imagen del código.',
  },
  cautionWarning: {
    title: 'Quien tenga esta clave ve toda esta cuenta',
    subtitle:
      'Puede seguir su saldo y todos los pagos. No puede gastar nada. Muéstrala solo a quien sea de tu confianza.',
  },
  foreignKey:
    'Tu Korvel ha mostrado una clave distinta a la que conoce este teléfono. No uses ninguna de las dos, y escribe a nuestro soporte.',
} satisfies Translated<typeof english>;
