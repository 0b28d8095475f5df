import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Inicio',
    accounts: 'Cuentas',
    trading: 'Operar',
    settings: 'Ajustes',
    earn: 'Ganar',
  },
  offline: 'No tienes conexión. Puede que los importes no estén al día.',
  startFailure: {
    title: 'Velto no puede abrir tus datos guardados',
    coinsAreSafe:
      'Tus monedas están a salvo: sus claves están en tu dispositivo, no en esta aplicación.',
    noKey:
      'El teléfono no entrega la clave con la que están cerrados los datos. Desbloquea el teléfono e inténtalo de nuevo.',
    wrongKey:
      'Los datos se cerraron con otra clave, como ocurre al cambiar de teléfono. Si volver a intentarlo no ayuda, instala la aplicación de nuevo y conecta tu dispositivo: tus cuentas volverán.',
    unavailable:
      'El almacenamiento no responde. Comprueba que hay espacio libre e inténtalo de nuevo.',
    retry: 'Intentar de nuevo',
  },
  crash: {
    title: 'Algo ha salido mal',
    description: 'Velto se ha detenido aquí. No se ha enviado nada que no hayas confirmado.',
  },
} satisfies Translated<typeof english>;
