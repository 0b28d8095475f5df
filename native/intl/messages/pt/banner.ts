import type { Translated } from '../../catalogue';
import type english from '../en/banner';

export default {
  stellarLimitedHistoryBanner: {
    title: 'Podem faltar pagamentos mais antigos',
    description: 'Os servidores da Stellar guardam o histórico de um ano. Seu saldo está completo.',
    confirmButton: 'Entendi',
  },
  solanaLimitedHistoryBanner: {
    title: 'Podem faltar pagamentos mais antigos',
    description: 'Os servidores da Solana não informam todo o histórico. Seu saldo está completo.',
    confirmButton: 'Entendi',
  },
  stopped: 'Esta versão do Velto foi suspensa pelo fabricante',
  defiYieldPromoBanner: { title: 'Faça suas stablecoins renderem', button: 'Ver como' },
  ethVaultPromoBanner: { title: 'Faça seu ether render mais', button: 'Ver como' },
  tradingExperiencePromoBanner: { title: 'Troque moedas sem sair do Velto', button: 'Trocar' },
  korvelZenta7PromoBanner: {
    title: 'Conheça o Zenta 7, nosso dispositivo mais novo',
    button: 'Dar uma olhada',
  },
} satisfies Translated<typeof english>;
