import type { Translated } from '../../catalogue';
import type english from '../en/biometrics';

export default {
  prompt: 'Otevřít Velto',
  overlay: {
    title: 'Velto je zamčené',
    subtitle: 'Ukažte znovu prst nebo obličej. Otevře ji i kód telefonu.',
    unlock: 'Odemknout',
  },
  biometricsUnavailableAlert: {
    title: 'Váš telefon vás ještě nezná',
    description: 'Nastavte si v telefonu otisk prstu nebo obličej. Pak můžete zámek zapnout.',
  },
} satisfies Translated<typeof english>;
