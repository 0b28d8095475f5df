import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Conecte seu Korvel para adicionar uma conta',
    description:
      'Esta carteira é mostrada de memória. Quem encontra contas novas é o dispositivo dela.',
  },
  accountDetail: {
    loading: 'Procurando a conta …',
    failed: 'Não foi possível carregar esta conta.',
    settingsButton: 'Ajustes desta conta',
    send: 'Enviar',
    receive: 'Receber',
    allTokens: 'Tudo',
    price: 'Preço, com a variação em 7 dias',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Atualize seu dispositivo primeiro',
        description:
          '{featureName}: com o firmware atual, {name} não consegue mostrar o que você assinaria.',
        primaryButtonTitle: 'Atualizar',
        secondaryButtonTitle: 'Agora não',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Etiquetas em um arquivo',
    description:
      'Para outras carteiras ou vindas delas: etiquetas de endereços e pagamentos (BIP-329).',
    importButton: 'Importar',
    exportButton: 'Exportar',
    import: {
      importFailedToast: 'Não foi possível ler o arquivo. Nada foi importado.',
      invalidFileToast: 'Este não é um arquivo de etiquetas válido. Nada foi importado.',
      importSuccessfulToast: 'As etiquetas do arquivo agora estão na sua carteira',
    },
    export: {
      success: 'As etiquetas foram salvas',
      nothing: 'Nenhum endereço ou pagamento desta conta tem etiquetas neste telefone ainda.',
      fileSavingNotSupported: 'Este celular não consegue salvar arquivos a partir daqui.',
      exportFailed: 'Não foi possível salvar o arquivo. Tente outra pasta.',
    },
  },
  tronResources: {
    title: 'Quanto custam os pagamentos',
    bandwidth: {
      label: 'Largura de banda',
      description: 'Paga os pagamentos simples. Recupera-se em um dia.',
    },
    energy: {
      label: 'Energia',
      description: 'Paga os pagamentos de tokens. Quem faz staking de TRX recebe um pouco.',
    },
  },
} satisfies Translated<typeof english>;
