import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Te damos la bienvenida a Velto',
    subtitle: 'La aplicación para tu Zenta.',
    keys: 'Tus claves se quedan en tu dispositivo. Esta aplicación nunca las ve.',
    confirmation: 'No se envía nada antes de que lo confirmes en el dispositivo.',
    networks: 'Todas tus monedas y tokens en un solo lugar.',
    start: 'Empezar',
    terms: 'Al continuar aceptas las <terms>condiciones de uso</terms>.',
  },
  analyticsConsent: {
    title: '¿Nos ayudas a mejorar Velto?',
    subtitle: 'Con tu permiso, la aplicación nos dice qué se usa y qué falla.',
    included: 'Qué pantallas se abren, y los errores',
    neverIncluded: 'Nunca tus saldos, direcciones ni transacciones',
    changeable: 'Puedes cambiar de idea en los ajustes',
    privacy: 'Lee nuestra <privacy>política de privacidad</privacy>.',
    allow: 'Compartir datos de uso',
    decline: 'No compartir',
  },
  biometrics: {
    title: '¿Bloquear la aplicación?',
    subtitle:
      'Se abre con tu huella o tu cara, así que nadie más con tu teléfono en la mano verá tus saldos.',
    turnOn: 'Activar el bloqueo',
    skip: 'Ahora no',
  },
} satisfies Translated<typeof english>;
