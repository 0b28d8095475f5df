import {
  createStellarConnection,
  createStellarDataSource,
  type StellarConnection,
  type StellarDataSource,
} from '@korvel/network-stellar';
import { Poller } from '../poller';

export class StellarClient extends Poller {
  readonly source: StellarDataSource;

  constructor(readonly connection: StellarConnection) {
    super();
    this.source = createStellarDataSource(connection);
  }

  static async connect(url: string): Promise<StellarClient> {
    return new StellarClient(await createStellarConnection(url));
  }
}
