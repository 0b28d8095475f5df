import { captureException } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import { selectPrecomposedSendForm, selectSendPrecomposedTx } from '@velto-common/send';
import { createSimpleTargetId, type TxTargetId } from '@velto-common/transactions';
import type {
  Account,
  FinalTransaction,
  FormOutput,
  StaticSessionId,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

/**
 * The labels of a form by the outputs of its transaction, whose order is another one.
 * `outputsPermutation` tells for each output of the transaction which one of the form it was.
 */
export function getOutputLabels(
  outputs: readonly Pick<FormOutput, 'label'>[],
  { outputsPermutation = [...outputs.keys()] }: Pick<FinalTransaction, 'outputsPermutation'>,
) {
  return outputs.flatMap(({ label }, index) => {
    const n = outputsPermutation.indexOf(index);
    return label && n >= 0 ? [{ txTargetId: createSimpleTargetId({ n }), label }] : [];
  });
}

type OutputLabel = {
  deviceStaticSessionId: StaticSessionId;
  txId: string;
  txTargetId: TxTargetId;
  label: string;
  accountDescriptor: string;
  networkSymbol: NetworkSymbol;
};
/** Nothing syncs labels yet: the room that does brings the service, with a type of its own. */
type LabelServices = {
  veltoSync?: { labeling: { updateOutputLabel: (label: OutputLabel) => Promise<unknown> } };
};

/** Writes what the user called the outputs, once the transaction has the id that they are found by. */
export const addTransactionLabelingThunk = createThunk(
  '@velto-native/transaction-management/sendTransactionThunk',
  ({ selectedAccount, txId }: { selectedAccount: Account; txId: string }, { getState, extra }) => {
    const transaction = selectSendPrecomposedTx(getState());
    const { labeling } = (extra.services as LabelServices).veltoSync ?? {};
    if (!labeling || !transaction) return;
    const { outputs = [] } = selectPrecomposedSendForm(getState()) ?? {};
    const { deviceState, descriptor, symbol } = selectedAccount;
    // Nobody waits for them: the payment is out, with or without its labels.
    for (const label of getOutputLabels(outputs, transaction))
      labeling
        .updateOutputLabel({
          ...label,
          txId,
          deviceStaticSessionId: deviceState,
          accountDescriptor: descriptor,
          networkSymbol: symbol,
        })
        .catch((error) => captureException(error));
  },
);
