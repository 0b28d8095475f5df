import type { Translated } from '../../catalogue';
import type english from '../en/moduleActivityCenter';

export default {
  title: 'Aktivität',
  tabs: { notifications: 'Zahlungen', system: 'System', releaseNotes: 'Neues' },
  notifications: {
    received: 'Empfangen',
    unseen: 'Neu',
    seen: 'Früher',
    empty: {
      title: 'Nichts Neues',
      subtitle: 'Zahlungen, die ankommen, während Velto offen ist, stehen hier.',
    },
  },
  releaseNotes: {
    text: '# Velto {version}\n\n## Ihre Konten an einem Ort\n\n- Velto findet die Konten Ihres Korvel für alle Coins, die Sie einschalten.\n- Wallets können zum Ansehen bleiben, wenn ihr Gerät weg ist.\n\n## Nur für Sie\n\n- Sperren Sie die App mit Finger oder Gesicht.\n- Lesen Sie Ihre Konten von einem eigenen Server.\n- Verdächtige Zahlungen sind markiert, damit Sie ihre Adressen nicht kopieren.',
  },
} satisfies Translated<typeof english>;
