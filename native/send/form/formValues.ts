import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type { FeeLevel, FormState } from '@velto-common/wallet-types';

export type SendOutput = {
  /** As typed or scanned: an address, or a name. */
  address: string;
  /** What a typed name stands for: absent while it is looked up, null when nobody has it. */
  resolvedAddress?: string | null;
  /** In the unit that the account shows: whole coins or tokens, or satoshis. */
  amount: string;
  fiat: string;
  /** The contract of the token that is asked for; nothing for the coin. */
  token: string | null;
  label: string;
};

export type SendOutputsFormValues = {
  outputs: SendOutput[];
  /** The output that gets all that is left. */
  setMaxOutputId?: number;
  /** Also a memo, on networks that call it so. */
  destinationTag: string;
};

export const getOutputFieldName = <Field extends keyof SendOutput>(index: number, field: Field) =>
  `outputs.${index}.${field}` as const;

export const createOutput = (tokenContract?: string): SendOutput => ({
  address: '',
  amount: '',
  fiat: '',
  token: tokenContract ?? null,
  label: '',
});

/** The form as composing, signing and the store take it, with the fee level that goes with it. */
export function constructFormDraft({
  formValues: { outputs, setMaxOutputId, destinationTag },
  tokenContract,
  feeLevel,
  selectedUtxos = [],
}: {
  formValues: SendOutputsFormValues;
  tokenContract?: string;
  feeLevel?: FeeLevel;
  selectedUtxos?: FormState['selectedUtxos'];
}): FormState {
  const isCustomFee = feeLevel?.label === 'custom';
  const isCoinControlEnabled = selectedUtxos.length > 0;
  return {
    ...DEFAULT_VALUES,
    txType: 'send',
    outputs: outputs.map((output) => ({
      ...DEFAULT_PAYMENT,
      ...output,
      resolvedAddress: output.resolvedAddress ?? undefined,
      token: tokenContract ?? null,
    })),
    setMaxOutputId,
    destinationTag,
    options: destinationTag ? ['broadcast', 'destinationTag'] : ['broadcast'],
    selectedFee: feeLevel?.label,
    ...(isCustomFee && {
      feePerUnit: feeLevel.feePerUnit,
      feeLimit: feeLevel.feeLimit ?? '',
      maxFeePerGas: feeLevel.maxFeePerGas,
      maxPriorityFeePerGas: feeLevel.maxPriorityFeePerGas,
    }),
    selectedUtxos,
    isCoinControlEnabled,
    hasCoinControlBeenOpened: isCoinControlEnabled,
  };
}

/** What was typed, out of a draft. The fee of that day is not. */
export const readFormDraft = ({
  outputs,
  setMaxOutputId,
  destinationTag,
}: FormState): SendOutputsFormValues => ({
  outputs: outputs.map(({ address, resolvedAddress, amount, fiat, token, label = '' }) => ({
    address,
    resolvedAddress,
    amount,
    fiat,
    token,
    label,
  })),
  setMaxOutputId,
  destinationTag,
});
