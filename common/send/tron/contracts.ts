// The contracts through which coins and tokens move on Tron, in the form in which they are signed.
import { tronAddressToHex } from '@korvel/tron';
import type { AccountToken } from '@velto-common/wallet-types';
import { Calldata } from '@velto-networks/tron';

export type TronContract =
  ReturnType<typeof buildTransferContract> | ReturnType<typeof buildTriggerContract>;

export const buildTriggerContract = ({
  ownerHex,
  recipientHex,
  data,
}: Record<'ownerHex' | 'recipientHex' | 'data', string>) => ({
  type: 'TriggerSmartContract' as const,
  parameter: { value: { owner_address: ownerHex, contract_address: recipientHex, data } },
});

export const buildTransferContract = ({
  ownerHex,
  recipientHex,
  amount,
}: Record<'ownerHex' | 'recipientHex' | 'amount', string>) => ({
  type: 'TransferContract' as const,
  parameter: { value: { owner_address: ownerHex, to_address: recipientHex, amount } },
});

const bare = (hex: string) => hex.replace(/^0x/i, '');

export function resolveCalldata({
  token,
  outputAddress,
  amountInSubunits,
  userCallDataHex,
}: {
  token?: AccountToken;
  outputAddress: string;
  amountInSubunits: string;
  userCallDataHex?: string;
}): { data: string | null; error?: undefined } | { error: string } {
  if (!token) return { data: userCallDataHex ? bare(userCallDataHex) : null };
  const { data } = Calldata.tron.trc20.transfer.encode({
    to: outputAddress,
    amount: amountInSubunits,
  }) as { data?: string };
  return data ? { data: bare(data) } : { error: 'Failed to build TRC-20 calldata.' };
}

type Movement = {
  owner: string;
  recipient: string;
  /** In the smallest unit. */
  amount: string;
  token?: AccountToken;
  userCallDataHex?: string;
};

/** Throws for whatever is no address: a contract with half a recipient must not be signed. */
export function buildContract({ owner, recipient, amount, ...call }: Movement): TronContract {
  const calldata = resolveCalldata({ ...call, outputAddress: recipient, amountInSubunits: amount });
  if (calldata.error !== undefined) throw new Error(calldata.error);
  const { data } = calldata;
  const ownerHex = tronAddressToHex(owner);
  const recipientHex = tronAddressToHex(call.token?.contract ?? recipient);
  if (!ownerHex || !recipientHex) throw new Error('This is no Tron address.');
  if (data === null) return buildTransferContract({ ownerHex, recipientHex, amount });
  const contract = buildTriggerContract({ ownerHex, recipientHex, data });
  // A call may bring coins along; moving a token never does.
  if (!call.token && amount !== '0')
    Object.assign(contract.parameter.value, { call_value: amount });
  return contract;
}
