import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Procurar um token',
    listFailed: 'Não foi possível carregar a lista de tokens.',
    enterByHand: 'Informar um token à mão',
  },
  issuer: 'Emitido por',
  manual: {
    title: 'Qual token?',
    code: 'Código, como USDC',
    issuer: 'Endereço do emissor',
    wrongCode: 'Um código tem até 12 letras e dígitos.',
    wrongIssuer: 'Este não é um endereço Stellar. Compare com o lugar de onde o copiou.',
    ownAddress: 'Este é o seu próprio endereço. Digite o do emissor.',
    warning:
      'Qualquer um pode dar qualquer nome a um token. Pegue o endereço do emissor no site dele.',
  },
  activation: {
    title: 'Ativar {tokenSymbol}',
    description:
      'Na Stellar, uma conta precisa aceitar um token antes de poder recebê-lo. Enquanto o aceita, {reserve} do seu saldo não podem ser gastos.',
    confirm: 'Ativar {tokenSymbol}',
    signing: 'Confirme o token no seu Korvel',
    sent: 'Você poderá receber {tokenSymbol} daqui a pouco',
    failed: '{tokenSymbol} não foi ativado',
  },
  deactivation: {
    title: 'Desativar {tokenSymbol}',
    description:
      'A conta não poderá mais receber {tokenSymbol}, e você poderá gastar {reserve} de novo. Dá para ativar o token a qualquer momento.',
    confirm: 'Desativar {tokenSymbol}',
    signing: 'Confirme no seu Korvel',
    sent: '{tokenSymbol} será desativado daqui a pouco',
    failed: '{tokenSymbol} não foi desativado',
    offer: 'Você não tem {tokenSymbol}. Desative o token para poder gastar mais {reserve}.',
  },
  uncertain: {
    title: 'A resposta se perdeu',
    description:
      'A mudança em {tokenSymbol} ainda pode chegar. Olhe a conta daqui a alguns minutos, antes de tentar de novo.',
  },
  obstacles: {
    notEmpty: 'Primeiro envie para outro lugar os {tokenSymbol} que você tem.',
    alreadyHeld: 'Esta conta já pode receber {tokenSymbol}.',
    noFee: 'Seu saldo não dá para pagar a taxa.',
    notEnoughCoins: 'Você precisa ter no saldo {reserve} mais a taxa.',
  },
} satisfies Translated<typeof english>;
