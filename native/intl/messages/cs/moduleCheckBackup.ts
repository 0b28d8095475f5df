import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Zkontrolujte svou zálohu',
      title: 'Jsou vaše slova správně?',
      description: 'Jediné chybné slovo a záloha nemá žádnou cenu. Lepší je vědět to teď.',
    },
    step2: {
      callout: 'Jen na zařízení',
      title: 'Vezměte si svou kartu',
      description:
        'Zadejte slova na zařízení Korvel. Porovná je se svou peněženkou a tento telefon se je nikdy nedozví.',
      startButton: 'Začít na zařízení',
    },
  },
  checkBackupScreen: {
    title: 'Zadejte svá slova na zařízení Korvel',
    disconnected: 'Připojte svůj Korvel a pokračujte',
    stopped: 'Kontrola nebyla dokončena',
  },
  checkBackupSuccessScreen: { title: 'Vaše záloha je správná' },
  checkBackupRecapScreen: {
    callout: 'Pamatujte',
    title: 'Vraťte kartu na její bezpečné místo',
    description: 'Jednou za rok se podívejte, zda se ještě dá přečíst.',
  },
  checkBackupFailScreen: {
    title: 'Toto nejsou slova této peněženky',
    subtitle: 'Možná jste některé slovo špatně přečetli, dvě prohodili nebo vzali jinou kartu.',
    helpButton: 'Nemůžu chybu najít',
  },
  checkBackupSupportScreen: {
    title: 'Pomůžeme vám',
    description:
      'Vaše mince jsou v bezpečí, dokud máte zařízení. Svá slova nikdy nikomu neříkejte, ani nám.',
    button: 'Napsat nám',
  },
} satisfies Translated<typeof english>;
