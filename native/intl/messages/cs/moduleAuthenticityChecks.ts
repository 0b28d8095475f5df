import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'Toto zařízení nepoužívejte',
    subtitle: {
      deviceId: 'Neříká, které zařízení to je. Každý Korvel, který jsme vyrobili, to říká.',
      invariability: 'Vydává se za zařízení, které znáte, ale je to jiné. Někdo ho mohl vyměnit.',
      fwRevision: 'Jeho firmware není náš. Někdo by mohl vzít mince, které chrání.',
      deviceAuthenticity:
        'Nedokázalo prokázat, že jsme ho vyrobili my. Někdo by mohl vzít mince, které chrání.',
      entropy: 'Svou peněženku nevytvořilo čistě náhodně. Slova pro obnovu už možná někdo zná.',
      entropyDiscovery:
        'Jeho peněženka možná nevznikla čistě náhodně. Slova pro obnovu může někdo znát.',
    },
    advice: {
      unplug: 'Odpojte ho.',
      sendNothing: 'Na jeho adresy nic neposílejte.',
      getHelp: 'Napište nám: pomůžeme vám dostat vaše mince do bezpečí.',
    },
    supportButton: 'Získat pomoc',
  },
} satisfies Translated<typeof english>;
