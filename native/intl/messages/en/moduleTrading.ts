export default {
  tradingScreen: {
    provider: 'Provider',
    tabs: { buy: 'Buy', exchange: 'Swap', sell: 'Sell', concierge: 'Concierge' },
  },
  preview: {
    fixedRate: 'Rate, fixed',
    floatingRate: 'Rate, may change',
    buyMethod: 'You pay by',
    sellMethod: 'You are paid by',
  },
  tradingSellPreviewScreen: {
    title: 'Check the sale',
    youPay: 'You pay',
    youGet: 'You get',
    sellVia: 'Sell via {companyName}',
    bankAccountSheetTitle: 'Where should the money go?',
    providerStatus: {
      cannotBeCompletedAlert: {
        title: 'The provider hasn’t asked for your coins',
        description:
          'Nothing was sent. Perhaps the order wasn’t finished on the provider’s page: go back and start again.',
        button: 'Go back',
      },
    },
  },
  tradingSellCompletionScreen: {
    finishingTitle: 'Waiting for {companyName}',
    finishingSubtitle: 'As soon as {companyName} has confirmed the order, you can send the coins.',
  },
};
