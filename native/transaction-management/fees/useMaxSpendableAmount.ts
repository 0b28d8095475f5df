import { updateFeeInfoThunk } from '@velto-common/fees';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { AccountKey, FormState } from '@velto-common/wallet-types';
import { selectAccountTokenBalance } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect, useState } from 'react';
import { buildDefaultFormState, calculateFeeLevelsMaxAmountThunk } from './customFeeLevel';

type Options = {
  accountKey?: AccountKey;
  tokenContract?: string | null;
  formState?: FormState;
  enabled?: boolean;
  symbol?: NetworkSymbol;
  assumeNewAccount?: boolean;
  ethereumFixedGasLimit?: string;
};

/** The most that the account can send: of a token all of it, of the coin what the fee leaves. */
export function useMaxSpendableAmount({
  accountKey,
  tokenContract,
  formState,
  enabled = true,
  symbol,
  assumeNewAccount,
  ethereumFixedGasLimit,
}: Options): string | undefined {
  const dispatch = useDispatch();
  const [maximum, setMaximum] = useState<string>();
  const tokenBalance = useSelector((state) =>
    accountKey && tokenContract
      ? selectAccountTokenBalance(state, accountKey, tokenContract)
      : undefined,
  );
  useEffect(() => {
    if (!accountKey || !symbol || !enabled || tokenBalance) {
      setMaximum(enabled && accountKey && symbol ? (tokenBalance ?? undefined) : undefined);
      return undefined;
    }
    const controller = new AbortController();
    const calculate = async () => {
      await dispatch(updateFeeInfoThunk({ networkSymbol: symbol })).unwrap();
      const form = formState ?? buildDefaultFormState(tokenContract, ethereumFixedGasLimit);
      const amounts = await dispatch(
        calculateFeeLevelsMaxAmountThunk({ accountKey, formState: form, assumeNewAccount }),
      ).unwrap();
      return amounts.high ?? amounts.normal ?? amounts.low ?? amounts.economy;
    };
    calculate()
      .catch(() => undefined)
      .then((amount) => {
        if (!controller.signal.aborted) setMaximum(amount);
      });
    return () => controller.abort();
  }, [
    dispatch,
    accountKey,
    tokenContract,
    formState,
    enabled,
    symbol,
    assumeNewAccount,
    ethereumFixedGasLimit,
    tokenBalance,
  ]);
  return maximum;
}
