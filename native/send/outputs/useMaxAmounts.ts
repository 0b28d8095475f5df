import { useDispatch } from '@velto-common/redux-utils';
import type { FeeLevelLabel, FormState } from '@velto-common/wallet-types';
import {
  buildDefaultFormState,
  calculateFeeLevelsMaxAmountThunk,
} from '@velto-native/transaction-management';
import { useEffect, useState } from 'react';
import type { SendFacts } from './useSendFacts';

type Maxima = Partial<Record<FeeLevelLabel, string>>;

type Options = {
  facts: SendFacts;
  tokenContract?: string;
  selectedUtxos: FormState['selectedUtxos'];
};

/** The most that the account can send of its coin at each fee level. Of a token it can send all. */
export function useMaxAmounts({
  facts: { account, feeInfo, isInSats, context },
  tokenContract,
  selectedUtxos,
}: Options): Maxima | undefined {
  const dispatch = useDispatch();
  const [maxima, setMaxima] = useState<Maxima>();
  const { networkReserve } = context;
  // biome-ignore lint/correctness/useExhaustiveDependencies: fees, unit and reserve are read from the store
  useEffect(() => {
    setMaxima(undefined);
    if (!account || !feeInfo || tokenContract) return;
    const isCoinControlEnabled = selectedUtxos.length > 0;
    const formState = { ...buildDefaultFormState(), selectedUtxos, isCoinControlEnabled };
    const calculation = dispatch(
      calculateFeeLevelsMaxAmountThunk({ accountKey: account.key, formState }),
    );
    calculation.unwrap().then(setMaxima, () => {}); // without it the balance is the limit
    return () => calculation.abort();
  }, [dispatch, account, feeInfo, isInSats, networkReserve, tokenContract, selectedUtxos]);
  return maxima;
}
