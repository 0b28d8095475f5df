import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Início',
    accounts: 'Contas',
    trading: 'Negociar',
    settings: 'Ajustes',
    earn: 'Render',
  },
  offline: 'Você está sem conexão. Os valores podem estar desatualizados.',
  startFailure: {
    title: 'O Velto não consegue abrir seus dados salvos',
    coinsAreSafe:
      'Suas moedas estão seguras: as chaves estão no seu dispositivo, não neste aplicativo.',
    noKey:
      'O celular não entrega a chave com que os dados foram trancados. Desbloqueie o celular e tente de novo.',
    wrongKey:
      'Os dados foram trancados com outra chave, como acontece ao trocar de celular. Se tentar de novo não resolver, reinstale o aplicativo e conecte seu dispositivo: suas contas voltam.',
    unavailable: 'O armazenamento não responde. Verifique se há espaço livre e tente de novo.',
    retry: 'Tentar de novo',
  },
  crash: {
    title: 'Algo deu errado',
    description: 'O Velto parou aqui. Nada foi enviado sem a sua confirmação.',
  },
} satisfies Translated<typeof english>;
