import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Activité',
  tabs: { notifications: 'Paiements', system: 'Système', releaseNotes: 'Nouveautés' },
  notifications: {
    received: 'Reçu',
    unseen: 'Nouveau',
    seen: 'Plus ancien',
    empty: {
      title: 'Rien de nouveau',
      subtitle: 'Les paiements reçus pendant que Velto est ouvert apparaissent ici.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Vos comptes au même endroit\n\n- Velto trouve les comptes de votre Korvel pour toutes les cryptos que vous activez.\n- Les portefeuilles peuvent rester visibles quand leur appareil n’est plus là.\n\n## Rien qu’à vous\n\n- Verrouillez l’application avec votre empreinte ou votre visage.\n- Lisez vos comptes depuis votre propre serveur.\n- Les paiements suspects sont signalés, pour que vous ne copiiez pas leurs adresses.',
  },
} satisfies Translated<typeof english>;
