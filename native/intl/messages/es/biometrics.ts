import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Abrir Velto',
  overlay: {
    title: 'Velto está bloqueado',
    subtitle: 'Muestra otra vez el dedo o la cara. También se abre con el código del teléfono.',
    unlock: 'Desbloquear',
  },
  biometricsUnavailableAlert: {
    title: 'Tu teléfono aún no te conoce',
    description:
      'Configura tu huella o tu cara en los ajustes del teléfono. Después podrás activar el bloqueo.',
  },
} satisfies Translated<typeof english>;
