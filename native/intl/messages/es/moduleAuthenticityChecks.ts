import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'No uses este dispositivo',
    subtitle: {
      deviceId: 'No dice qué dispositivo es. Todos los Korvel que fabricamos lo dicen.',
      invariability:
        'Se hace pasar por un dispositivo que conoces, pero es otro. Alguien puede haberlo cambiado.',
      fwRevision: 'Su firmware no es nuestro. Alguien podría llevarse las monedas que guarda.',
      deviceAuthenticity:
        'No ha podido demostrar que lo fabricamos nosotros. Alguien podría llevarse las monedas que guarda.',
      entropy:
        'No ha creado su monedero solo al azar. Puede que alguien ya conozca las palabras de recuperación.',
      entropyDiscovery:
        'Puede que su monedero no se creara solo al azar. Puede que alguien conozca las palabras de recuperación.',
    },
    advice: {
      unplug: 'Desconéctalo.',
      sendNothing: 'No envíes nada a sus direcciones.',
      getHelp: 'Escríbenos: te ayudamos a poner tus monedas a salvo.',
    },
    supportButton: 'Obtener ayuda',
  },
} satisfies Translated<typeof english>;
