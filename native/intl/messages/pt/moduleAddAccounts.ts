import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Adicionar uma conta',
  adding: 'Pedindo a conta ao seu Korvel …',
  searching: 'Procurando suas contas …',
  found: { title: 'Qual conta?' },
  typeDecision: {
    title: 'Mais uma conta de {coin}',
    description: 'O tipo de conta habitual tem taxas baixas e funciona em toda parte.',
    addNormal: 'Adicionar',
    chooseType: 'Escolher outro tipo',
  },
  selectType: { title: 'Tipo de conta de {coin}', add: 'Adicionar esta conta' },
  types: {
    bitcoin: {
      normal:
        'Taxas baixas, e toda carteira consegue pagar para ela. A melhor escolha para a maioria.',
      taproot: 'O tipo mais novo. Algumas carteiras ainda não conseguem pagar para ele.',
      segwit: 'Taxas mais altas. Para carteiras que não conhecem os tipos mais novos.',
      legacy: 'O tipo mais antigo, com as taxas mais altas. Para moedas antigas.',
    },
  },
  alerts: {
    generalError: {
      title: 'A conta não foi adicionada',
      description:
        'Verifique se seu Korvel está conectado e desbloqueado e se o celular está online; depois tente de novo. Nada mudou.',
    },
    passphrase: {
      title: 'Esta carteira tem outra passphrase',
      description: 'Abra a carteira de novo com a passphrase dela e depois adicione a conta.',
    },
    tooManyAccounts: {
      title: 'Este é o máximo',
      description: 'Esta carteira tem dez contas deste tipo. Use uma delas.',
    },
    anotherEmptyAccount: {
      title: 'Você tem uma conta sem uso',
      description: 'Use essa primeiro. Outras carteiras não encontrariam uma conta depois dela.',
    },
  },
} satisfies Translated<typeof english>;
