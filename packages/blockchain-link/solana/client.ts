import { type SolanaConnection, selectSolanaConnection } from '@korvel/solana';
import { Poller } from '../poller';

/** As many as nodes tell of in one answer. */
export const ACCOUNTS_AT_ONCE = 100;

export class SolanaClient extends Poller {
  readonly connection: SolanaConnection;

  constructor(url: string) {
    super();
    this.connection = selectSolanaConnection(url);
  }

  get rpc() {
    return this.connection.rpc;
  }
}
