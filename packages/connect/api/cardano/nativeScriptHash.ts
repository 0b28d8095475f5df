import { MessagesSchema } from '@korvel/messages';
import { Assert, type Static, Type } from '@korvel/schema-utils';
import type { CoreCallMessage } from '../../contract/messages';
import { DerivationPath } from '../../contract/schemas';
import { AbstractMethod } from '../common/AbstractMethod';
import { coinPerms, type Permission } from '../common/permissions';
import { requireCoin } from '../common/requirements';
import { CARDANO, DerivationType, getDerivationType, readPath } from './addresses';

const Script = Type.Recursive((This) =>
  Type.Object({
    type: MessagesSchema.EnumCardanoNativeScriptType,
    scripts: Type.Optional(Type.Array(This)),
    keyHash: Type.Optional(Type.String()),
    keyPath: Type.Optional(DerivationPath),
    requiredSignaturesCount: Type.Optional(Type.Number()),
    invalidBefore: Type.Optional(Type.String()),
    invalidHereafter: Type.Optional(Type.String()),
  }),
);
type Script = Static<typeof Script>;

const Payload = Type.Object({
  script: Script,
  displayFormat: MessagesSchema.EnumCardanoNativeScriptHashDisplayFormat,
  derivationType: DerivationType,
});
type Payload = Static<typeof Payload>;

const scriptToProto = (script: Script): MessagesSchema.CardanoNativeScript => ({
  type: script.type,
  scripts: script.scripts?.map(scriptToProto),
  key_hash: script.keyHash,
  key_path: readPath(script.keyPath, 3),
  required_signatures_count: script.requiredSignaturesCount,
  invalid_before: script.invalidBefore,
  invalid_hereafter: script.invalidHereafter,
});

export class CardanoGetNativeScriptHash extends AbstractMethod<
  Payload,
  MessagesSchema.CardanoGetNativeScriptHash,
  { scriptHash: string }
> {
  constructor(message: CoreCallMessage<Payload>) {
    const { payload } = message;
    Assert(Payload, payload);
    super(message, {
      script: scriptToProto(payload.script),
      display_format: payload.displayFormat,
      derivation_type: getDerivationType(payload.derivationType),
    });
    requireCoin(this, ...CARDANO);
  }

  get requiredPermissions(): Permission[] {
    return coinPerms('read_address', this.requiredFirmwareCoins);
  }
  override get info() {
    return 'Get Cardano native script hash';
  }

  async run() {
    const { typedCall } = this.device.getCommands();
    const { message } = await typedCall(
      'CardanoGetNativeScriptHash',
      'CardanoNativeScriptHash',
      this.params,
    );
    return { scriptHash: message.script_hash };
  }
}
