import { MessagesSchema } from '@korvel/messages';
import { type Static, type TSchema, Type } from '@korvel/schema-utils';
import type { TronContractType } from '@korvel/tron';

export const Amount = Type.Union([
  Type.String({ pattern: '^\\d+$' }),
  Type.Integer({ minimum: 0 }),
]);
export const Hex = Type.String({ pattern: '^(0x)?([0-9a-fA-F]{2})*$' });
/** With the prefix "41". */
const Address = Type.String({ pattern: '^41[0-9a-fA-F]{40}$' });
const Resource = Type.Optional(MessagesSchema.EnumTronResourceCode);

const of = <Name extends TronContractType, Value extends Record<string, TSchema>>(
  type: Name,
  value: Value,
) =>
  Type.Object({
    type: Type.Literal(type),
    parameter: Type.Object({ value: Type.Object({ owner_address: Address, ...value }) }),
  });

export const Contract = Type.Union([
  of('TransferContract', { to_address: Address, amount: Amount }),
  of('TriggerSmartContract', {
    contract_address: Address,
    data: Hex,
    call_value: Type.Optional(Amount),
  }),
  of('FreezeBalanceV2Contract', { balance: Amount, resource: Resource }),
  of('UnfreezeBalanceV2Contract', { balance: Amount, resource: Resource }),
  of('WithdrawExpireUnfreezeContract', {}),
  of('WithdrawBalanceContract', {}),
  of('VoteWitnessContract', {
    votes: Type.Array(Type.Object({ vote_address: Address, vote_count: Amount }), { minItems: 1 }),
  }),
]);
export type Contract = Static<typeof Contract>;

/** What a transaction may hold besides its contract. */
export const Options = {
  fee_limit: Type.Optional(Amount),
  /** A note, in hexadecimal. */
  data: Type.Optional(Hex),
};
