import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Atividade',
  tabs: { notifications: 'Pagamentos', system: 'Sistema', releaseNotes: 'Novidades' },
  notifications: {
    received: 'Recebido',
    unseen: 'Novos',
    seen: 'Anteriores',
    empty: {
      title: 'Nada de novo',
      subtitle: 'Pagamentos que chegam com o Velto aberto aparecem aqui.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Suas contas em um só lugar\n\n- O Velto encontra as contas do seu Korvel em todas as moedas que você ativar.\n- As carteiras podem continuar visíveis quando o dispositivo não está por perto.\n\n## Só seu\n\n- Bloqueie o aplicativo com o dedo ou o rosto.\n- Leia suas contas a partir de um servidor próprio.\n- Pagamentos suspeitos são marcados, para que você não copie os endereços deles.',
  },
} satisfies Translated<typeof english>;
