import { type SolanaConnection, selectSolanaConnection } from '@korvel/solana';
import { Poller } from '../poller';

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
