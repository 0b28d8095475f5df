// These are the lies of a device that somebody has tampered with. Each is told once.
import type { MessageRecord } from '@korvel/messages';
import { createWallet, type Wallet } from './keys/wallet';

type Change = (message: MessageRecord) => MessageRecord;

const FOREIGN_MNEMONIC = `${'zoo '.repeat(11)}wrong`;

export class Lies {
  private readonly changes: { type: string; change: Change | 'silence' }[] = [];
  private foreignWallets = 0;
  private swap?: MessageRecord;

  add(type: string, change: Change | 'silence') {
    this.changes.push({ type, change });
  }

  addForeignWallets(count: number) {
    this.foreignWallets += count;
  }

  /** The answer is undefined when the host is to wait for ever. */
  apply(type: string, message: MessageRecord): MessageRecord | undefined {
    const index = this.changes.findIndex((lie) => lie.type === type || lie.type === '*');
    if (index < 0) return message;
    const [lie] = this.changes.splice(index, 1);
    return lie?.change === 'silence' ? undefined : lie?.change(message);
  }

  swapOutput(fields: MessageRecord) {
    this.swap = fields;
  }

  /** Gives the output as the host gave it, or as the thief would like it. */
  mishearOutput<T extends MessageRecord>(output: T): T {
    const { swap } = this;
    this.swap = undefined;
    return { ...output, ...swap };
  }

  takeForeignWallet(): Wallet | undefined {
    if (!this.foreignWallets) return undefined;
    this.foreignWallets--;
    return createWallet(FOREIGN_MNEMONIC, '');
  }
}
