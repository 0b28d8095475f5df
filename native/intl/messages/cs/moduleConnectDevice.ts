import type { Translated } from '../../catalogue';
import type english from '../en/moduleConnectDevice';

export default {
  connectAndUnlockScreen: {
    title: 'Připojte a odemkněte svůj Korvel',
    status: 'Čeká se na váš Korvel',
  },
  turnOnAndUnlockScreen: {
    title: 'Zapněte a odemkněte svůj Korvel',
    status: 'Čeká se na váš Korvel',
  },
  otherDeviceConnected: 'Připojte zařízení „{device}“. Připojené zařízení je jiné.',
  pinScreen: { title: 'Zadejte PIN na zařízení Korvel' },
  pinKeypad: {
    title: {
      current: 'Zadejte svůj PIN',
      'new': 'Zvolte nový PIN',
      confirm: 'Zadejte nový PIN ještě jednou',
    },
    subtitle: 'Váš Korvel ukazuje, kde která číslice je. Mačkejte tady stejná místa.',
    key: 'Místo {place}',
    delete: 'Smazat poslední číslici',
    submit: 'Zadat',
  },
  wrongPin: {
    title: 'To není váš PIN',
    description:
      'Po příliš mnoha chybných PINech za sebou se Korvel vymaže. Vše pak vrátí záloha vaší peněženky.',
  },
  crossroadsScreen: {
    title: 'Jak chcete svůj Korvel připojit?',
    bluetooth: { title: 'Bezdrátově', subtitle: 'Korvel Zenta 7' },
    cable: { title: 'Kabelem', subtitle: 'Všechny modely' },
  },
  helpModal: {
    title: 'Nechce se připojit?',
    removeButton: 'Odebrat zařízení z aplikace',
    pairing: { settings: { goToSettingsButton: 'Otevřít nastavení Bluetooth' } },
    cable: {
      unlock: 'Odemkněte zařízení, pokud ukazuje zámek.',
      rightCable: 'Vezměte kabel, který byl v balení: mnoho jiných jen nabíjí.',
      otherApps: 'Zavřete ostatní aplikace, které zařízení používají.',
    },
    bluetooth: {
      near: 'Mějte zařízení blízko telefonu a se zapnutým displejem.',
      switchedOn: 'Zapněte Bluetooth na obou.',
      pairAgain:
        'Pokud telefon zařízení vidí, ale to se nepřipojí, odeberte ho v nastavení Bluetooth a spárujte ho znovu.',
    },
  },
} satisfies Translated<typeof english>;
