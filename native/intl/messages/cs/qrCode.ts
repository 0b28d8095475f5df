import type { Translated } from '../../catalogue';
import type english from '../en/qrCode';

export default {
  addressCopied: 'Zkopírováno',
  pickImageButton: 'Vybrat obrázek',
  pickImageError: 'Nenašel se žádný čitelný QR kód. Zkuste jiný obrázek.',
  deniedWarning: {
    title: 'Fotoaparát je vypnutý',
    description: 'Velto s ním čte QR kódy a žádné snímky si nenechává.',
    grantPermissionButton: 'Otevřít nastavení',
    browserHint: 'Povolte v prohlížeči této stránce fotoaparát a pak toto otevřete znovu.',
  },
  missingCamera: {
    title: 'Není tu fotoaparát',
    description: 'Vyberte místo toho obrázek s kódem.',
  },
  cautionWarning: {
    title: 'Kdo má tento klíč, vidí celý účet',
    subtitle:
      'Může sledovat zůstatek i každou platbu. Utrácet nemůže. Ukazujte ho jen těm, kterým důvěřujete.',
  },
  foreignKey:
    'Váš Korvel ukázal jiný klíč, než který zná tento telefon. Nepoužívejte ani jeden a napište naší podpoře.',
} satisfies Translated<typeof english>;
