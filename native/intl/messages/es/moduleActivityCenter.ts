import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Actividad',
  tabs: { notifications: 'Pagos', system: 'Sistema', releaseNotes: 'Novedades' },
  notifications: {
    received: 'Recibido',
    unseen: 'Nuevo',
    seen: 'Anterior',
    empty: {
      title: 'Nada nuevo',
      subtitle: 'Aquí aparecen los pagos que llegan mientras Velto está abierto.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Tus cuentas en un solo lugar\n\n- Velto encuentra las cuentas de tu Korvel en todas las monedas que actives.\n- Los monederos pueden quedarse a la vista cuando su dispositivo no está.\n\n## Solo tuyo\n\n- Bloquea la aplicación con tu huella o tu cara.\n- Lee tus cuentas desde un servidor propio.\n- Los pagos sospechosos van marcados, para que no copies sus direcciones.',
  },
} satisfies Translated<typeof english>;
