// A device that somebody tampered with. Each lie is told once.
import type { MessageRecord } from '@korvel/messages';
import { createWallet, type Wallet } from './keys/wallet';

type Change = (message: MessageRecord) => MessageRecord;

const FOREIGN_MNEMONIC = `${'zoo '.repeat(11)}wrong`;

export class Lies {
  private readonly changes: { type: string; change: Change | 'silence' }[] = [];
  private foreignWallets = 0;

  add(type: string, change: Change | 'silence') {
    this.changes.push({ type, change });
  }

  addForeignWallets(count: number) {
    this.foreignWallets += count;
  }

  /** Nothing when the host is to wait for ever. */
  apply(type: string, message: MessageRecord): MessageRecord | undefined {
    const index = this.changes.findIndex((lie) => lie.type === type || lie.type === '*');
    if (index < 0) return message;
    const [lie] = this.changes.splice(index, 1);
    return lie?.change === 'silence' ? undefined : lie?.change(message);
  }

  takeForeignWallet(): Wallet | undefined {
    if (!this.foreignWallets) return undefined;
    this.foreignWallets--;
    return createWallet(FOREIGN_MNEMONIC, '');
  }
}
