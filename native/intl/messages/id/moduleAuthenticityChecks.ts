import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'Jangan gunakan perangkat ini',
    subtitle: {
      deviceId:
        'Perangkat ini tidak menyebutkan identitasnya. Setiap Korvel buatan kami menyebutkannya.',
      invariability:
        'Perangkat ini mengaku sebagai perangkat yang Anda kenal, padahal bukan. Seseorang mungkin telah menukarnya.',
      fwRevision: 'Firmware-nya bukan buatan kami. Seseorang dapat mengambil koin yang dijaganya.',
      deviceAuthenticity:
        'Perangkat ini tidak dapat membuktikan bahwa kami yang membuatnya. Seseorang dapat mengambil koin yang dijaganya.',
      entropy:
        'Dompetnya tidak dibuat sepenuhnya secara acak. Seseorang mungkin sudah mengetahui kata pemulihannya.',
      entropyDiscovery:
        'Dompetnya mungkin tidak dibuat sepenuhnya secara acak. Seseorang mungkin mengetahui kata pemulihannya.',
    },
    advice: {
      unplug: 'Cabut perangkat.',
      sendNothing: 'Jangan kirim apa pun ke alamatnya.',
      getHelp: 'Tulis kepada kami: kami membantu Anda mengamankan koin.',
    },
    supportButton: 'Dapatkan bantuan',
  },
} satisfies Translated<typeof english>;
