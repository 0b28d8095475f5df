import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Conecte e desbloqueie seu Korvel',
    status: 'Aguardando seu Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Ligue e desbloqueie seu Korvel',
    status: 'Aguardando seu Korvel',
  },
  otherDeviceConnected: 'Conecte “{device}”. O dispositivo conectado é outro.',
  pinScreen: { title: 'Digite seu PIN no seu Korvel' },
  pinKeypad: {
    title: {
      current: 'Digite seu PIN',
      'new': 'Escolha um novo PIN',
      confirm: 'Digite o novo PIN outra vez',
    },
    subtitle: 'Seu Korvel mostra onde está cada número. Toque aqui nos mesmos lugares.',
    key: 'Lugar {place}',
    delete: 'Apagar o último número',
    submit: 'Enviar',
  },
  wrongPin: {
    title: 'Este não é o seu PIN',
    description:
      'Seu Korvel se apaga depois de muitos PINs errados seguidos. O backup da sua carteira traz tudo de volta.',
  },
  crossroadsScreen: {
    title: 'Como você quer conectar seu Korvel?',
    bluetooth: { title: 'Sem fio', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Com um cabo', subtitle: 'Todos os modelos' },
  },
  helpModal: {
    title: 'Não está conectando?',
    removeButton: 'Remover um dispositivo do app',
    pairing: { settings: { goToSettingsButton: 'Abrir os ajustes de Bluetooth' } },
    cable: {
      unlock: 'Desbloqueie o dispositivo se ele mostrar um cadeado.',
      rightCable: 'Use o cabo que veio com ele: muitos outros só carregam.',
      otherApps: 'Feche outros aplicativos que usam o dispositivo.',
    },
    bluetooth: {
      near: 'Mantenha o dispositivo perto do celular e com a tela ligada.',
      switchedOn: 'Ligue o Bluetooth nos dois.',
      pairAgain:
        'Se o celular mostra o dispositivo mas ele não se conecta, remova-o nos ajustes de Bluetooth do celular e pareie de novo.',
    },
  },
} satisfies Translated<typeof english>;
