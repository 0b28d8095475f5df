import { BigNumber } from '@korvel/utils';
import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupSelectedFee,
  connectPopupActions,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type {
  Account,
  FeeLevelLabel,
  FinalTransaction,
  FormState,
} from '@velto-common/wallet-types';
import { fromGwei, fromWei } from '@velto-common/wallet-utils';
import type { BottomSheetHandle } from '@velto-native/atoms';
import {
  type ChosenFee,
  FeeSelectionSheet,
  FeeSummaryCard,
} from '@velto-native/transaction-management';
import { useMemo, useRef, useState } from 'react';
import { useComposedPayment } from '../paying/useComposedPayment';
import type { CallIn } from './callIn';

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

/** What the site wants, as a form of the app: so it is composed and paid for like any other payment. */
function createForm(transaction: Transaction, gas: string | undefined, feeLevel: FeeLevelLabel) {
  const { to = '', value = '0', data = '', gasLimit = '0' } = transaction;
  return {
    ...DEFAULT_VALUES,
    selectedFee: feeLevel,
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
  } as FormState;
}

/** Sites leave the fee to the user. Other apps compose whole transactions, and sign what they were sent. */
export function useEvmFee(
  call: CallIn<'tx-simulation' | 'ongoing'>,
  account: Account | undefined,
  simulatedGas: string | undefined,
) {
  const dispatch = useDispatch();
  const sheet = useRef<BottomSheetHandle>(null);
  const [fee, setFee] = useState<ChosenFee>({ feeLevel: 'normal' });
  const isChoosable =
    call.state === 'tx-simulation' &&
    call.method === 'ethereumSignTransaction' &&
    call.source?.type === CALL_SOURCE_WALLETCONNECT;
  // Of others nobody has written it anew: it may hold anything.
  const transaction = isChoosable ? (call.payload.transaction as Transaction) : undefined;
  const label = fee.feeLevel;
  const form = useMemo(
    () => createForm(transaction ?? {}, simulatedGas, label),
    [transaction, simulatedGas, label],
  );
  const payer = isChoosable ? account : undefined;
  const { levels, areFeesLoading } = useComposedPayment(payer, form);
  if (!payer) return undefined;

  const all = fee.feeLevel === 'custom' ? { ...levels, ...fee.feeLevels } : (levels ?? {});
  const composed = all[label];
  const isPossible = composed?.type === 'final';
  const { symbol } = payer;
  return {
    isPossible,
    isPoor: levels !== undefined && !isPossible,
    apply: () => {
      if (isPossible)
        dispatch(connectPopupActions.setSelectedFee({ selectedFee: readFee(composed) }));
    },
    choice: (
      <>
        <FeeSummaryCard
          symbol={symbol}
          feeLevels={all}
          selectedFeeLevel={label}
          isLoading={areFeesLoading || !levels}
          onPress={() => sheet.current?.present()}
        />
        <FeeSelectionSheet
          ref={sheet}
          accountKey={payer.key}
          symbol={symbol}
          feeLevels={all}
          selectedFeeLevel={label}
          formDraft={form}
          areFeesLoading={areFeesLoading}
          onConfirm={setFee}
        />
      </>
    ),
  };
}
