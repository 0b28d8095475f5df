import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Ještě nemáte Korvel?',
    subtitle: 'Dvě krátké otázky a ukážeme vám, co se vám hodí. Obě můžete přeskočit.',
    start: 'Pokračovat',
  },
  none: 'Nic z toho',
  reason: {
    title: 'Co vás sem přivádí?',
    options: {
      considering: 'Přemýšlím o koupi hardwarové peněženky',
      ad: 'Zaujala mě reklama',
      friend: 'Řekli mi o tom přátelé',
    },
  },
  veltoAction: {
    title: 'Co byste v aplikaci Velto chtěli dělat?',
    options: {
      explore: 'Porozhlédnout se',
      transaction: 'Posílat nebo přijímat mince',
      hardwareWallet: 'Dozvědět se o hardwarových peněženkách',
    },
  },
  success: {
    title: 'Děkujeme',
    subtitle: 'Toto vám může pomoci s rozhodnutím.',
    links: {
      hardwareWallet: 'Co je hardwarová peněženka?',
      korvelSecurity: 'Jak Korvel chrání vaše mince',
      ZN7: 'Poznejte Zentu 7',
    },
    dashboard: 'Zpět na začátek',
  },
} satisfies Translated<typeof english>;
