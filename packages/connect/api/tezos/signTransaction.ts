import type { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { validatePath } from '../../utils/paths';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { createTx, TezosOperation } from './operations';

const Payload = Type.Object({
  path: DerivationPath,
  /** The block that the operation refers to. */
  branch: Type.String(),
  operation: TezosOperation,
  chunkify: Type.Optional(Type.Boolean()),
});
type Payload = Static<typeof Payload>;

export class TezosSignTransaction extends AbstractMethod<
  Payload,
  MessagesSchema.TezosSignTx,
  MessagesSchema.TezosSignedTx
> {
  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    const { path, branch, operation, chunkify } = payload;
    super(message, { ...createTx(validatePath(path, 3), branch, operation), chunkify });
    requireCoin(this, 'xtz', 'Capability_Tezos');
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('sign', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Sign Tezos transaction';
  }

  async run(): Promise<MessagesSchema.TezosSignedTx> {
    const { typedCall } = this.device.getCommands();
    return (await typedCall('TezosSignTx', 'TezosSignedTx', this.params)).message;
  }
}
