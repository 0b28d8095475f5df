import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Moedas', defi: 'DeFi', hidden: 'Ocultos', inactive: 'Inativos' },
    hiddenByUser: 'Ocultos por você',
    unrecognized: 'Tokens desconhecidos. A maioria dos que chegam sem pedir é golpe.',
    noDefiTokens: 'Nenhum token rendendo em outros aplicativos',
    noHiddenTokens: 'Nenhum token oculto',
  },
  accountsScreen: {
    title: 'Contas',
    empty: {
      title: 'Ainda não há contas',
      subtitle: 'Elas aparecem aqui quando seu Korvel estiver conectado e as moedas, ativadas.',
    },
    add: {
      title: 'Adicionar uma conta',
      device: { title: 'Deste Korvel', subtitle: 'Outra conta ou outra moeda' },
      watch: { title: 'Observar uma conta', subtitle: 'Veja o que há nela, sem o dispositivo' },
    },
    networkFilter: {
      title: 'Quais moedas?',
      done: 'Mostrar contas',
      showAllButton: 'Mostrar todas as contas',
    },
  },
  accountSettingsScreen: {
    title: 'Ajustes da conta',
    name: 'Nome',
    coin: 'Moeda',
    accountType: 'Tipo',
    path: 'Caminho',
    renameForm: { title: 'Renomear a conta', label: 'Nome', submit: 'Usar este nome' },
    showXpub: {
      title: 'Chave pública (XPUB)',
      subtitle: 'Permite que outros vejam esta conta, mas não gastem dela',
      onDevice: 'Olhe para o seu Korvel',
    },
    signAndVerify: {
      title: 'Assinar e verificar',
      subtitle: 'Prove que um endereço é seu ou confira uma prova',
    },
    removeCoin: {
      button: 'Desativar {coin}',
      title: 'Desativar {coin}?',
      description:
        'Todas as contas dela saem deste celular, com os nomes que você deu. Suas moedas ficam onde estão e voltam a aparecer quando você ativar de novo.',
      confirm: 'Desativar',
    },
    removeAccount: {
      button: 'Parar de observar esta conta',
      title: 'Parar de observar esta conta?',
      description: 'Ela sai deste celular. {coin} fica onde está.',
      confirm: 'Parar de observar',
    },
    xpubBottomSheet: {
      title: 'Chave pública (XPUB)',
      viewOnlyWarning: {
        title: 'Seu Korvel não está conectado',
        description:
          'Ele não pode confirmar que esta chave é sua. Moedas enviadas a endereços de uma chave errada seriam perdidas.',
        primaryButton: 'Mostrar mesmo assim',
        secondaryButton: 'Voltar',
      },
      unverifiedWarning: {
        title: 'Nenhum dispositivo confirmou esta chave',
        subtitle: 'Compare com a que aparece no seu Korvel antes de confiar nela.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: 'Tokens desconhecidos', emptyTitle: 'Nenhum token oculto' },
  },
  tokenSettings: { contractAddress: 'Endereço do contrato' },
  signAndVerify: {
    tabs: { sign: 'Assinar', verify: 'Verificar' },
    message: 'Mensagem',
    address: 'Endereço',
    olderAddresses: 'Oferecer também endereços mais antigos',
    notAnAddress: 'Este não é um endereço desta moeda. Compare com o lugar de onde o copiou.',
    notASignature: 'Esta assinatura está incompleta. Copie-a mais uma vez.',
    signature: 'Assinatura',
    publicKey: 'Chave pública',
    format: 'Formato',
    formats: { plain: 'Padrão', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Assinar no meu Korvel',
    signed: 'Assinada. Quem tiver estes três dados pode conferir que a mensagem é sua.',
    verifyThis: 'Conferir esta assinatura',
    verify: 'Verificar',
    clear: 'Limpar',
    verified: 'A assinatura é válida: a mensagem vem de quem possui este endereço.',
    notVerified: 'A assinatura não confere. A mensagem, o endereço ou a assinatura foi alterada.',
    deviceFailed: 'Seu Korvel não respondeu',
  },
} satisfies Translated<typeof english>;
