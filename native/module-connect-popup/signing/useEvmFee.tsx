import { BigNumber } from '@korvel/utils';
import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupSelectedFee,
  connectPopupActions,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type { Account, FinalTransaction, FormState } from '@velto-common/wallet-types';
import { fromGwei, fromWei } from '@velto-common/wallet-utils';
import { FeesContent } from '@velto-native/transaction-management';
import { useMemo, useState } from 'react';
import { useComposedPayment } from '../paying/useComposedPayment';
import type { CallIn } from '../requests/callIn';

type Transaction = { to?: string; value?: string; data?: string; gasLimit?: string };

const toHex = (value: string): string => `0x${BigInt(value).toString(16)}`;
const toWei = (gwei: string): string => toHex(new BigNumber(fromGwei(gwei).toWei()).toFixed(0));

const readFee = (transaction: FinalTransaction): ConnectPopupSelectedFee => {
  const { feeLimit = '0', feePerByte = '0', maxFeePerGas, maxPriorityFeePerGas } = transaction;
  const price =
    maxFeePerGas && maxPriorityFeePerGas
      ? { maxFeePerGas: toWei(maxFeePerGas), maxPriorityFeePerGas: toWei(maxPriorityFeePerGas) }
      : { gasPrice: toWei(feePerByte) };
  return { gasLimit: toHex(feeLimit), ...price };
};

type ChosenFee = Pick<
  FormState,
  'selectedFee' | 'feePerUnit' | 'feeLimit' | 'maxFeePerGas' | 'maxPriorityFeePerGas'
>;

/** What the site wants, as a form of the app: so it is composed and paid for like any other payment. */
function createForm(
  transaction: Transaction,
  gas: string | undefined,
  fee: ChosenFee | undefined,
): FormState {
  const { to = '', value = '0', data = '', gasLimit = '0' } = transaction;
  return {
    ...DEFAULT_VALUES,
    ...(fee ?? { selectedFee: 'normal' }),
    options: [],
    outputs: [
      {
        type: 'payment',
        address: to,
        amount: fromWei(BigInt(value || 0).toString()).toEther(),
        fiat: '',
        currency: { value: 'usd', label: 'USD' },
        token: null,
        label: '',
      },
    ],
    transactionData: data.replace(/^0x/i, ''),
    // A site may have left too little for what it wants.
    ethereumFixedGasLimit: BigNumber.max(gasLimit, gas ?? 0).toFixed(),
  };
}

/** Sites leave the fee to the user. Other apps compose whole transactions, and sign what they were sent. */
export function useEvmFee(
  call: CallIn<'tx-simulation' | 'ongoing'>,
  account: Account | undefined,
  simulatedGas: string | undefined,
) {
  const dispatch = useDispatch();
  const [fee, setFee] = useState<ChosenFee>();
  const isChoosable =
    call.state === 'tx-simulation' &&
    call.method === 'ethereumSignTransaction' &&
    call.source?.type === CALL_SOURCE_WALLETCONNECT;
  // Of others nobody has written it anew: it may hold anything.
  const transaction = isChoosable ? (call.payload.transaction as Transaction) : undefined;
  // The user's own fee is composed anew with the form: the trial run may tell later how much gas it takes.
  const form = useMemo(
    () => createForm(transaction ?? {}, simulatedGas, fee),
    [transaction, simulatedGas, fee],
  );
  const payer = isChoosable ? account : undefined;
  const { levels, areFeesLoading } = useComposedPayment(payer, form);
  if (!payer) return undefined;

  const composed = levels?.[form.selectedFee ?? 'normal'];
  const isPossible = composed?.type === 'final';
  return {
    isPossible,
    isPoor: levels !== undefined && !isPossible,
    apply: () => {
      if (isPossible)
        dispatch(connectPopupActions.setSelectedFee({ selectedFee: readFee(composed) }));
    },
    choice: (
      <FeesContent
        accountKey={payer.key}
        symbol={payer.symbol}
        feeLevels={levels ?? {}}
        selectedFeeLevel={form.selectedFee}
        formDraft={form}
        areFeesLoading={areFeesLoading || !levels}
        onSelectedFeeLevel={(selectedFee) => setFee({ selectedFee, feePerUnit: '', feeLimit: '' })}
        onCustomFeeSet={(values) =>
          setFee({
            selectedFee: 'custom',
            feePerUnit: values.customMaxFeePerGas || values.customFeePerUnit,
            feeLimit: values.customFeeLimit,
            maxFeePerGas: values.customMaxFeePerGas || undefined,
            maxPriorityFeePerGas: values.customMaxPriorityFeePerGas || undefined,
          })
        }
      />
    ),
  };
}
