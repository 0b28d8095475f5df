import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Aktivita',
  tabs: { notifications: 'Platby', system: 'Systém', releaseNotes: 'Novinky' },
  notifications: {
    received: 'Přijato',
    unseen: 'Nové',
    seen: 'Dřívější',
    empty: {
      title: 'Nic nového',
      subtitle: 'Tady najdete platby, které přijdou, když je Velto otevřené.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Vaše účty na jednom místě\n\n- Velto najde účty vašeho zařízení Korvel pro všechny mince, které zapnete.\n- Peněženky mohou zůstat k nahlédnutí, i když jejich zařízení není připojené.\n\n## Jen pro vás\n\n- Zamykejte aplikaci prstem nebo obličejem.\n- Načítejte své účty z vlastního serveru.\n- Podezřelé platby jsou označené, abyste nekopírovali jejich adresy.',
  },
} satisfies Translated<typeof english>;
