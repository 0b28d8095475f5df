import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Chcete-li přidat účet, připojte svůj Korvel',
    description: 'Tato peněženka se ukazuje z paměti. Nové účty najde její zařízení.',
  },
  accountDetail: {
    loading: 'Hledá se účet …',
    failed: 'Tento účet se nepodařilo načíst.',
    settingsButton: 'Nastavení tohoto účtu',
    send: 'Poslat',
    receive: 'Přijmout',
    allTokens: 'Vše',
    price: 'Cena a její změna za 7 dní',
    stablecoinYield: {
      firmwareUpdateAlert: {
        title: 'Nejdřív aktualizujte své zařízení',
        description:
          '{featureName}: {name} se současným firmwarem nedokáže ukázat, co byste podepisovali.',
        primaryButtonTitle: 'Aktualizovat',
        secondaryButtonTitle: 'Teď ne',
      },
    },
  },
  accountSettingsBip329: {
    title: 'Popisky v souboru',
    description: 'Pro jiné peněženky, nebo z nich: popisky adres a plateb (BIP-329).',
    importButton: 'Importovat',
    exportButton: 'Exportovat',
    import: {
      importFailedToast: 'Soubor se nepodařilo přečíst. Nic se neimportovalo.',
      invalidFileToast: 'Toto není platný soubor s popisky. Nic se neimportovalo.',
      importSuccessfulToast: 'Popisky ze souboru jsou teď ve vaší peněžence',
    },
    export: {
      success: 'Popisky jsou uložené',
      nothing: 'Žádné adresy ani platby tohoto účtu zatím v tomto telefonu nemají popisky.',
      fileSavingNotSupported: 'Tento telefon odsud soubory ukládat neumí.',
      exportFailed: 'Soubor se nepodařilo uložit. Zkuste jinou složku.',
    },
  },
  tronResources: {
    title: 'Kolik stojí platby',
    bandwidth: {
      label: 'Šířka pásma',
      description: 'Platí se z ní běžné platby. Během dne se obnoví.',
    },
    energy: {
      label: 'Energie',
      description: 'Platí se z ní platby tokenů. Získá ji, kdo má TRX ve stakingu.',
    },
  },
} satisfies Translated<typeof english>;
