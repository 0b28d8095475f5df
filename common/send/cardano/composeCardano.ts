import { getKorvelConnect } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import type {
  Account,
  FormState,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  convertAmountUnitsToSubunits,
  findToken,
  getAddressParameters,
  getUnusedChangeAddress,
  networkAmountToSmallestUnit,
} from '@velto-common/wallet-utils';
import {
  type ComposeArguments,
  failedToCompose,
  getCommandType,
  type SendFailure,
} from '../commands';
import { getLevelsToCompose, labelLevels } from '../feeLevels';
import { failLevel } from '../levels';

type Output = {
  address?: string;
  amount?: string;
  assets: { unit: string; quantity: string }[];
  setMax: boolean;
};

/** A token travels with the least of the coin that its output has to hold. */
const getOutputs = ({ symbol, tokens }: Account, { outputs, setMaxOutputId }: FormState) =>
  outputs.map(({ address, resolvedAddress, amount, token }, index): Output => {
    const typed = amount || '0';
    const decimals = findToken(tokens, token)?.decimals ?? 0;
    const quantity = convertAmountUnitsToSubunits(typed, decimals);
    return {
      address: resolvedAddress || address || undefined,
      amount: token ? '0' : amount ? networkAmountToSmallestUnit(typed, symbol) : undefined,
      assets: token ? [{ unit: token, quantity }] : [],
      setMax: index === setMaxOutputId,
    };
  });

/** The composer raises what is too little to be an output: the user would pay more than typed. */
const isRaised = (transaction: PrecomposedTransaction, outputs: readonly Output[]): boolean =>
  transaction.type === 'final' &&
  outputs.some(
    ({ amount, assets, setMax }, index) =>
      !setMax && !assets.length && String(transaction.outputs[index]?.amount) !== amount,
  );

export const composeCardanoTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments,
  SendFailure
>(
  getCommandType('composeCardanoTransactionFeeLevelsThunk'),
  async ({ formState, composeContext }, { getState, rejectWithValue }) => {
    const { account, feeInfo } = composeContext;
    const { descriptor, utxo = [], addresses, tokens } = account;
    const levels = getLevelsToCompose(feeInfo.levels, formState);
    const changeAddress = getUnusedChangeAddress(addresses?.change ?? [], {
      utxo,
      transactions: selectAccountTransactions(getState(), account.key),
    });
    if (!levels.length || !changeAddress) return {};

    const { path } = changeAddress;
    const outputs = getOutputs(account, formState);
    const answer = await getKorvelConnect().cardanoComposeTransaction({
      account: { descriptor, utxo },
      outputs,
      changeAddress,
      addressParameters: { ...getAddressParameters(account, path), path },
      feeLevels: levels.map(({ feePerUnit }) => ({ feePerUnit })),
    });
    if (!answer.success) return rejectWithValue(failedToCompose(answer));

    const [first] = outputs;
    const token = findToken(tokens, first?.assets[0]?.unit);
    const composed = answer.payload.map((level): PrecomposedTransaction => {
      const transaction = level as PrecomposedTransaction;
      if (isRaised(transaction, outputs)) return failLevel('AMOUNT-BELOW-DUST');
      if (transaction.type === 'error' || !token) return transaction;
      const totalSpent = transaction.max ?? first?.assets[0]?.quantity ?? '0';
      return { ...transaction, token, totalSpent };
    });
    return labelLevels(levels, composed);
  },
);
