import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { composeSendFormTransactionFeeLevelsThunk } from '@velto-common/send';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account, FormState, PrecomposedLevels } from '@velto-common/wallet-types';
import { useFeesFetching } from '@velto-native/transaction-management';
import { useEffect, useState } from 'react';

type Composed = { account: Account; form: FormState; levels: PrecomposedLevels };

/** The payment out of this account, at every fee level. */
export function useComposedPayment(account: Account | undefined, form: FormState) {
  const dispatch = useDispatch();
  const { areFeesLoading } = useFeesFetching({ networkSymbol: account?.symbol });
  const feeInfo = useSelector((state) =>
    account ? selectConvertedNetworkFeeInfo(state, account.symbol) : undefined,
  );
  const [composed, setComposed] = useState<Composed>();
  useEffect(() => {
    if (!account || !feeInfo) return;
    let isWanted = true;
    const composeContext = { account, network: getNetwork(account.symbol), feeInfo };
    dispatch(composeSendFormTransactionFeeLevelsThunk({ formState: form, composeContext }))
      .unwrap()
      .catch((): PrecomposedLevels => ({}))
      .then((levels) => {
        if (isWanted) setComposed({ account, form, levels });
      });
    return () => {
      isWanted = false;
    };
  }, [account, feeInfo, form, dispatch]);
  // Levels of another account or fee would be signed in place of those on the screen.
  const isCurrent = composed?.account === account && composed?.form === form;
  return {
    areFeesLoading,
    levels: isCurrent ? composed?.levels : undefined,
  };
}
