import { selectAccountByKey } from '@velto-common/accounts';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { injectAddressValidator, injectGetNamedAddressSupport } from '@velto-common/networks';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { getNetworkReserve, selectSpendableAccount } from '@velto-common/send';
import { getNetworkDecimals } from '@velto-common/wallet-config';
import { selectIsAmountInSats, selectIsNetworkReserveEnabled } from '@velto-common/wallet-settings';
import type { AccountKey } from '@velto-common/wallet-types';
import { findToken, formatNetworkAmount } from '@velto-common/wallet-utils';
import { selectAccountTokenInfo } from '@velto-native/tokens';
import { useMemo } from 'react';
import type { SendOutputsValidationContext } from '../form/schema';

/** These networks refuse their own coin where it would only go back to its sender. */
const WITHOUT_PAYMENTS_TO_ONESELF = ['ripple', 'tron'];

/** What is known of the account that pays, and what its form is judged by. */
export function useSendFacts(accountKey: AccountKey, tokenContract?: string) {
  const { addressValidator, getNamedAddressSupport } = useServices(
    injectAddressValidator,
    injectGetNamedAddressSupport,
  );
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const spendable = useSelector((state) => selectSpendableAccount(state, accountKey));
  const symbol = account?.symbol;
  const token = useSelector((state) => selectAccountTokenInfo(state, accountKey, tokenContract));
  const isInSats = useSelector((state) => !!symbol && selectIsAmountInSats(state, symbol));
  const isReserveKept = useSelector(selectIsNetworkReserveEnabled);
  const feeInfo = useSelector((state) => selectConvertedNetworkFeeInfo(state, symbol));
  /** Of whole coins or tokens. */
  const unitDecimals = token?.decimals ?? (symbol ? getNetworkDecimals(symbol) : 0);

  const context = useMemo((): SendOutputsValidationContext => {
    const reserve =
      symbol &&
      getNetworkReserve({ symbol, contractAddress: tokenContract, isEnabled: isReserveKept });
    return {
      symbol,
      addressValidator,
      namedAddress: getNamedAddressSupport(symbol),
      tokenContract,
      ownAddress:
        account && !tokenContract && WITHOUT_PAYMENTS_TO_ONESELF.includes(account.networkType)
          ? account.descriptor
          : undefined,
      amountDecimals: isInSats ? 0 : unitDecimals,
      isValueInSats: isInSats,
      isTokenFlow: tokenContract !== undefined,
      networkFeeInfo: feeInfo,
      availableBalance: tokenContract
        ? (findToken(spendable?.tokens, tokenContract)?.balance ?? '0')
        : spendable?.availableBalance,
      nativeCurrencyAvailableBalance: spendable?.availableBalance,
      networkReserve: reserve,
      rippleReserve:
        account?.networkType === 'ripple'
          ? formatNetworkAmount(account.misc.reserve, account.symbol)
          : undefined,
    };
  }, [
    account,
    addressValidator,
    feeInfo,
    getNamedAddressSupport,
    isInSats,
    isReserveKept,
    spendable,
    symbol,
    tokenContract,
    unitDecimals,
  ]);
  return { account, symbol, token, feeInfo, isInSats, unitDecimals, context };
}

export type SendFacts = ReturnType<typeof useSendFacts>;
