import type { Translated } from '../../catalogue';
import type english from '../en/appShell';

export default {
  tabs: {
    home: 'Domů',
    accounts: 'Účty',
    trading: 'Obchod',
    settings: 'Nastavení',
    earn: 'Výnosy',
  },
  offline: 'Jste offline. Částky nemusí být aktuální.',
  startFailure: {
    title: 'Velto nemůže otevřít vaše uložená data',
    coinsAreSafe:
      'Vaše mince jsou v bezpečí: klíče k nim jsou ve vašem zařízení, ne v této aplikaci.',
    noKey: 'Telefon nevydal klíč, kterým jsou data uzamčena. Odemkněte telefon a zkuste to znovu.',
    wrongKey:
      'Data byla uzamčena jiným klíčem, třeba po přechodu na nový telefon. Pokud nový pokus nepomůže, nainstalujte aplikaci znovu a připojte své zařízení: účty se vrátí.',
    unavailable: 'Úložiště neodpovídá. Zkontrolujte, zda je dost volného místa, a zkuste to znovu.',
    retry: 'Zkusit znovu',
  },
  crash: {
    title: 'Něco se pokazilo',
    description: 'Velto se tu zastavilo. Neodeslalo se nic, co jste nepotvrdili.',
  },
} satisfies Translated<typeof english>;
