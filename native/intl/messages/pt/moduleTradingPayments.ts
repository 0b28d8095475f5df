import type { Translated } from '../../catalogue';
import type english from '../en/moduleTradingPayments';

export default {
  sending: {
    fee: 'Taxa de rede',
    choose: 'Escolher',
    all: 'Tudo: {amount}',
    tooMuch: 'Descontada a taxa, você pode usar no máximo {amount}.',
    moreThanThere: 'Esta conta tem {amount}.',
    feeAtMost: 'Taxa de rede, no máximo',
    checkSale: 'Conferir a venda',
    checkSwap: 'Conferir a troca',
    done: 'Pronto',
    revoke: 'Revogar a permissão da corretora',
    passedOver:
      'Há corretoras que oferecem isso, mas as últimas ordens delas não eram o prometido ou não podiam ser lidas.',
    showPassedOver: 'Mostrar novamente',
    sameCoin: 'Escolha duas moedas diferentes.',
    noCoins: 'Não há nada nesta carteira que possa ser negociado.',
    needsDevice: 'Para vender ou trocar, conecte seu dispositivo ou escolha uma carteira dele.',
  },
  faults: {
    title: 'Isto não é o que você confirmou',
    nothingSent: 'Nada foi assinado nem enviado.',
    order: '{companyName} respondeu com outra ordem.',
    coin: '{companyName} quer uma moeda diferente da combinada.',
    amount: '{companyName} quer outro valor ou dá menos do que o combinado.',
    address: '{companyName} não informou um endereço válido para suas moedas.',
    sender: '{companyName} quer as moedas de uma conta que não é sua.',
    receiver: '{companyName} pagaria a outra pessoa.',
    allowance: '{companyName} quer usar mais moedas suas do que você escolheu, ou outras.',
    unreadable: 'Não dá para saber o que {companyName} faria com suas moedas.',
    others: 'Ver a próxima melhor oferta',
  },
  failures: {
    title: 'A ordem não foi feita',
    deviceCompromised:
      'Seu dispositivo não passou em uma verificação, por isso nenhum endereço dele é informado a ninguém. Nada foi enviado.',
    foreignAddress:
      'O servidor informou um endereço que não é seu. Nada foi enviado: confira o servidor nos ajustes desta rede.',
    notConfirmed: 'O endereço precisa ser confirmado antes no seu dispositivo. Nada foi enviado.',
    refused: '{companyName} recusou a ordem. Nada foi enviado.',
    noReceiver: 'Agora há outra carteira selecionada. Volte e escolha para onde vão as moedas.',
    reserve:
      'Uma conta nova precisa de pelo menos {amount}, senão as moedas nunca chegam. Troque mais ou escolha uma conta já em uso.',
    trustLine: 'Esta conta ainda não aceita {coin}. Ative o token na conta antes ou escolha outra.',
    service: 'O serviço de negociação não responde como deveria. Nada foi enviado.',
    silent: 'O serviço de negociação não responde. Nada foi enviado.',
    offline: 'Você está sem conexão. Nada foi enviado.',
    paid: 'Esta ordem já foi paga.',
    expired: 'A oferta expirou. Nada foi enviado: você precisa de uma nova.',
  },
  compose: {
    fee: 'Falta a taxa: você precisa de mais {amount} nesta conta.',
    feeUnknown: 'Não há {coin} suficiente nesta conta para a taxa.',
    balance: 'Não há mais moedas suficientes nesta conta.',
    fees: 'Não foi possível obter a taxa de rede. Nada foi enviado.',
    failed: 'Não foi possível preparar o pagamento. Nada foi enviado.',
  },
  error: { deviceOfflineDescription: 'Seu celular está sem conexão. Conecte-o e tente de novo.' },
  worse: 'O preço mudou: agora você recebe {amount}, não {before}.',
  tradeFee: 'Taxa de rede',
  sale: {
    title: 'Envie as moedas',
    waitsForPage: 'Abra a página de {companyName} para concluir a ordem lá.',
    openPage: 'Abrir {companyName}',
    ready: '{companyName} espera suas moedas.',
    destination: '{companyName} recebe suas moedas neste endereço',
    tag: 'Tag',
    memo: 'Memo',
    continue: 'Confirmar no dispositivo',
    bankAccount: 'O dinheiro vai para',
    notVerified: 'Não verificada',
    sell: 'Vender',
  },
  tradingExchangePreviewScreen: {
    title: 'Confira a troca',
    fromAccount: 'Você paga',
    toAccount: 'Você recebe',
    atLeast: 'Você recebe pelo menos',
    confirmationAlertTitle: 'Não foi possível fazer a ordem',
    eip712Info: {
      bullet1: 'Você assina uma ordem em vez de um pagamento.',
      bullet2: 'A corretora a executa para você e paga a taxa de rede.',
      bullet3: 'Se ninguém a executar a tempo, suas moedas ficam onde estão.',
    },
    contract: 'Contrato da corretora',
  },
  transactionSimulation: { title: 'Simulação', simulating: 'Simulando …' },
  issues: {
    'slippage-too-low': {
      title: 'Esta troca falharia',
      description: 'O preço passou do seu limite. Escolha abaixo um limite maior.',
    },
    'high-risk': { title: 'Não assine isto', description: 'Este contrato é conhecido por roubos.' },
    'high-risk-with-price-impact': {
      title: 'Não assine isto',
      description: 'Este contrato é conhecido por roubos, e {share} do valor se perderia.',
    },
    'price-impact': {
      title: 'Você perderia {share}',
      description: 'Essa é a diferença entre o que você paga e o que recebe.',
    },
    nothing: {
      title: 'Você não receberia nada',
      description:
        'Na simulação, esta troca não traz nada para a sua conta. Ela não pode ser assinada.',
    },
    untold: {
      title: 'Não dá para saber o que você recebe',
      description: 'Não foi possível simular esta troca, e os dados dela também não dizem.',
    },
    accept: 'Conheço o risco e quero continuar',
  },
  slippage: {
    title: 'Quanto o preço pode variar?',
    limit: 'Limite de variação',
    description: 'Se ele variar mais que isso antes de a sua troca chegar, nada é trocado.',
    custom: 'Outro limite',
    apply: 'Obter nova oferta',
    validation: {
      required: 'Digite um limite.',
      notNumber: 'Digite um número.',
      outOfRange: 'Digite um número de {min} a {max}.',
    },
  },
  confirmApprovalError: 'Não foi possível preparar a permissão. Nada foi assinado.',
  tradingExchangeApprovalScreen: {
    title: 'Deixar {companyName} usar seu {coin}?',
    description: 'Para trocar um token, uma corretora na rede precisa antes da sua permissão.',
    amount: 'Pode usar',
    spender: 'Contrato da corretora',
    unlimitedLabel: 'Tudo, agora e no futuro',
    continue: 'Permitir no dispositivo',
  },
  tradingExchangeRevokeScreen: {
    title: 'Revogar a permissão antiga?',
    description:
      '{coin} não deixa ninguém alterar uma permissão: é preciso revogar a antiga antes de dar uma nova.',
    plainDescription: 'Depois disso, a corretora não poderá mais usar seu {coin}.',
    amount: 'Hoje pode usar',
    continue: 'Revogar no dispositivo',
  },
  exchangeApprovalLimitSheet: {
    title: 'Quanto ela pode usar?',
    minimalCard: {
      title: 'Só esta troca',
      description: 'A próxima troca precisa de uma nova permissão.',
    },
    unlimitedCard: {
      title: 'Tudo',
      description: 'As próximas trocas deste token não precisam de permissão.',
      alert: 'Se um dia invadirem o contrato, todo o seu {coinSymbol} pode ser roubado.',
    },
  },
  approvalSteps: {
    approve: 'Deixar {companyName} usar {coin}',
    increase: 'Deixar {companyName} usar mais {coin}',
    revoke: 'Revogar a permissão antiga',
    swap: 'Trocar',
    onDevice: 'Você confirma no dispositivo',
    waiting: 'Assinado: a rede está processando',
  },
  tradingConfirmationScreen: {
    approveHeaderTitle: 'Permitindo {symbol}',
    revokeHeaderTitle: 'Revogando {symbol}',
    exploreInBlockchain: 'Ver no explorador',
    goesOn: 'O resto segue sozinho. Nada é trocado antes de você confirmar no dispositivo.',
    goesOnRevoked: 'Termina sozinho assim que a rede processar.',
    failed: 'A rede recusou. Só a taxa foi cobrada: volte e tente de novo.',
  },
  tradingReviewOutputs: {
    expiredAlert: {
      title: 'A oferta expirou',
      description: 'Nada foi enviado.',
      button: 'Obter nova oferta',
    },
  },
  review: {
    send: 'Enviar',
    askAgain: 'Perguntar de novo ao dispositivo',
    notSigned: {
      title: 'Não foi assinado',
      description: 'Faltou a confirmação no dispositivo. Nada foi enviado.',
    },
    wouldFail: {
      title: 'Isto falharia',
      description: 'A simulação na rede falhou. Nada foi enviado: volte e obtenha uma nova oferta.',
    },
    refused: {
      title: 'A rede recusou',
      description: 'Nada foi enviado. Volte: lá o pagamento é preparado de novo.',
    },
    unsigned: {
      title: 'Este não é o pedido do provedor',
      description:
        'O que você pagaria não é o que o provedor assinou. Nada foi assinado nem enviado.',
    },
    uncertain: {
      title: 'O pagamento ainda pode chegar',
      description:
        'A resposta se perdeu. Se você tentar de novo, é enviado exatamente o mesmo pagamento, que não pode ser pago duas vezes.',
    },
  },
} satisfies Translated<typeof english>;
