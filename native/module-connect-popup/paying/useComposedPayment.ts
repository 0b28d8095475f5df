import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { composeSendFormTransactionFeeLevelsThunk, withoutSignedCoins } from '@velto-common/send';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account, FormState, PrecomposedLevels } from '@velto-common/wallet-types';
import { useFeesFetching } from '@velto-native/transaction-management';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

type Composed = { account: Account; form: FormState; levels: PrecomposedLevels };

/** The payment out of this account, at every fee level. */
export function useComposedPayment(account: Account | undefined, form: FormState) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { areFeesLoading } = useFeesFetching({ networkSymbol: account?.symbol });
  const feeInfo = useSelector((state) =>
    account ? selectConvertedNetworkFeeInfo(state, account.symbol) : undefined,
  );
  const [composed, setComposed] = useState<Composed>();
  useEffect(() => {
    if (!account || !feeInfo) return;
    let isWanted = true;
    const payer = withoutSignedCoins(getState(), account);
    const composeContext = { account: payer, network: getNetwork(account.symbol), feeInfo };
    dispatch(composeSendFormTransactionFeeLevelsThunk({ formState: form, composeContext }))
      .unwrap()
      .catch((): PrecomposedLevels => ({}))
      .then((levels) => {
        if (isWanted) setComposed({ account, form, levels });
      });
    return () => {
      isWanted = false;
    };
  }, [account, feeInfo, form, dispatch, getState]);
  // Levels of another account or fee would be signed in place of those on the screen.
  const isCurrent = composed?.account === account && composed?.form === form;
  return {
    areFeesLoading,
    levels: isCurrent ? composed?.levels : undefined,
  };
}
