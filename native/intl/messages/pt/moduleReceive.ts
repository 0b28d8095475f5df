import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: 'Receber {coin}',
  discovery: 'Procurando suas contas …',
  qrCode: 'O endereço como código QR',
  verify: 'Conferir no meu Korvel',
  confirmed: 'Confirmado no seu Korvel',
  share: 'Compartilhar',
  copyFailed: 'Não foi possível copiar o endereço.',
  watchOnlyWarning:
    'Você só observa esta conta. Nenhum dispositivo pode confirmar que o endereço é seu: compare-o antes de usá-lo.',
  destinationTag:
    '{coinSymbol} que chega a este endereço não precisa de tag de destino nem memo. <link>Por que alguns pedem</link>',
  crossroads: {
    title: 'O que você quer receber?',
    own: 'Suas moedas',
    others: 'Outras moedas',
    onNetwork: 'em {networkName}',
  },
  accounts: { title: 'Em qual conta?' },
  copiedSheet: {
    title: 'Endereço copiado',
    description:
      'Aplicativos maliciosos podem trocar o que você copia. Cole-o e depois compare com o endereço no seu Korvel.',
  },
  sharedSheet: {
    title: 'Endereço compartilhado',
    description:
      'Ele pode ter sido alterado no caminho. Pergunte o que chegou e compare com o endereço no seu Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress:
        'Endereços de Cardano são longos. Seu Korvel mostra este em várias páginas.',
      sharedAssetsAndTokens: 'Ether e todos os tokens na Ethereum chegam a este único endereço.',
      token: 'Receba este token somente em {networkName}. Em outra rede ele seria perdido.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Compare o que você colou com o endereço no seu Korvel',
    sharedTitle: 'Compare o que chegou com o endereço no seu Korvel',
    verifiedTitle: 'Este é o endereço no seu Korvel?',
  },
  verificationAlerts: {
    refused: {
      title: 'Você não confirmou o endereço',
      description:
        'Se o seu Korvel mostrou um endereço diferente do deste celular, não use nenhum dos dois e escreva para o nosso suporte.',
    },
    otherPassphrase: {
      title: 'Esta conta tem outra passphrase',
      description: 'Abra a carteira a que ela pertence e confira o endereço de novo.',
    },
    failed: {
      title: 'O endereço não foi conferido',
      description: 'Seu Korvel não respondeu. Conecte-o, desbloqueie-o e tente de novo.',
    },
  },
  foreignAddress: {
    title: 'Não use este endereço',
    description:
      'O endereço que o aplicativo recebeu não pertence à sua carteira. Moedas enviadas a ele poderiam ser perdidas. Atualize o aplicativo e escreva para o nosso suporte se isto se repetir.',
  },
  addressList: {
    title: 'Endereços',
    openButtonAccessibilityLabel: 'Todos os endereços desta conta',
    fresh: 'Novo',
    add: 'Novo endereço',
    noMore: 'Use um destes primeiro. Além deles, outras carteiras não encontrariam suas moedas.',
  },
  addressDetail: {
    title: 'Endereço',
    received: 'recebido',
    unused: 'Ainda não usado',
    reuseWarning:
      'Este endereço ainda funciona. Quem o conhece vê tudo o que chegou a ele: um novo mantém as coisas separadas. <link>Saiba mais</link>',
  },
  deviceCompromisedScreen: {
    title: 'Receber está desativado: este dispositivo pode não ser seguro',
  },
} satisfies Translated<typeof english>;
