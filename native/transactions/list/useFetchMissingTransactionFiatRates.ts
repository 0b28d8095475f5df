import { useFocusEffect } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  selectAccountTransactions,
  updateMissingTxFiatRatesThunk,
} from '@velto-common/transactions';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { AccountKey } from '@velto-common/wallet-types';
import { useCallback } from 'react';

type Options = { accountKeys: readonly AccountKey[]; isEnabled?: boolean };

/** What payments were worth when they were made, for as long as somebody looks at them. */
export function useFetchMissingTransactionFiatRates({ accountKeys, isEnabled = true }: Options) {
  const dispatch = useDispatch();
  const localCurrency = useSelector(selectBaseCurrency);
  const histories = useSelector((state) =>
    accountKeys.map((key) => selectAccountTransactions(state, key)),
  );
  useFocusEffect(
    useCallback(() => {
      if (!isEnabled) return;
      // By itself: the new rows are not to wait until 50,000 payments have been looked through.
      const timer = setTimeout(() =>
        accountKeys.forEach((accountKey, place) => {
          if (histories[place]?.length)
            dispatch(updateMissingTxFiatRatesThunk({ localCurrency, accountKey }));
        }),
      );
      return () => clearTimeout(timer);
    }, [accountKeys, histories, localCurrency, isEnabled, dispatch]),
  );
}
