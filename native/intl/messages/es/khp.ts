import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Crea una conexión segura',
    subtitle:
      'Tu Korvel muestra un código. Si lo escribes aquí una vez, nadie más podrá hablar con tu Korvel.',
    help: {
      title: '¿Por qué emparejar?',
      description:
        'A un dispositivo inalámbrico se puede llegar desde lejos. El código demuestra que lo tienes en la mano, y todo lo que diga a este teléfono irá cifrado desde entonces.',
    },
  },
  codeEntry: {
    title: 'Escribe el código de tu Korvel',
    subtitle: 'Está ahora en la pantalla de tu dispositivo.',
    label: 'Seis cifras',
    refused:
      'Ese no es el código que muestra tu Korvel. Para el próximo intento tendrás uno nuevo.',
  },
  pairingSuccess: { title: 'Tu Korvel y este teléfono ya se conocen' },
  autoconnect: {
    title: '¿Conectar sin preguntar?',
    description:
      'Tu Korvel puede confiar en este teléfono desde ahora y conectarse sin confirmarlo cada vez. Los pagos los seguirás confirmando en el dispositivo.',
    turnOnButton: 'Activar',
    noThanksButton: 'No, gracias',
  },
} satisfies Translated<typeof english>;
