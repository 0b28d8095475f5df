import { BigNumber } from '@korvel/utils';
import { getGasReserve, type VaultStep } from '@velto-common/earn';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork, getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { Account, FinalTransaction } from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import { BannerInline } from '@velto-native/atoms';
import { useCryptoFiatConverters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { roundReserve, useWriteAmount } from './amounts';

const texts = 'earn.yieldDepositFlowScreen.alerts';

type FeeReserveBannerProps = {
  account: Account;
  /** These steps are still to come. */
  steps: readonly VaultStep[];
};

/** Warns before the first of several steps is paid for nothing, as the coins won't last for the others. */
export function FeeReserveBanner({
  account: { symbol, formattedBalance },
  steps,
}: FeeReserveBannerProps) {
  const feeInfo = useSelector((state) => selectConvertedNetworkFeeInfo(state, symbol));
  const write = useWriteAmount({
    symbol: getNetworkDisplaySymbol(symbol),
    decimals: getNetwork(symbol).decimals,
  });
  if (!feeInfo || steps.length < 2) return null;
  // The recommendation is twice what is asked now, since prices move between the steps.
  const recommended = new BigNumber(getGasReserve(feeInfo, steps));
  const minimum = recommended.div(2);
  if (recommended.lte(formattedBalance)) return null;
  const isInsufficient = minimum.gt(formattedBalance);
  const amount = roundReserve(isInsufficient ? minimum : recommended);
  return (
    <BannerInline
      intent={isInsufficient ? 'warning' : 'info'}
      title={
        <Translation
          id={`${texts}.${isInsufficient ? 'insufficientFeeReserve' : 'feeReserveTopUp'}.title`}
          values={{ amount: write(amount) }}
        />
      }
      testID="@vault/fee-reserve"
    />
  );
}

/** A fee is high from this part of the amount on: a quarter. */
const NETWORK_FEE_WARNING_MULTIPLIER = 4;

type NetworkFeeWarningProps = {
  account: Account;
  /** The amount is in whole tokens. */
  amount: string;
  tokenContract: string;
  transaction?: FinalTransaction;
};

export function NetworkFeeWarning({
  account: { symbol },
  amount,
  tokenContract,
  transaction,
}: NetworkFeeWarningProps) {
  const tokens = useCryptoFiatConverters({ symbol, tokenContract });
  const coins = useCryptoFiatConverters({ symbol });
  if (!transaction) return null;
  const fee = new BigNumber(formatNetworkAmount(transaction.fee, symbol));
  const worth = tokens?.convertCryptoToFiat(new BigNumber(amount));
  const cost = coins?.convertCryptoToFiat(fee);
  if (!worth || !cost || cost.times(NETWORK_FEE_WARNING_MULTIPLIER).lte(worth)) return null;
  return (
    <BannerInline
      intent="warning"
      title={<Translation id="earn.yieldWithdrawFlowScreen.networkFeeWarning" />}
      testID="@vault/high-fee"
    />
  );
}
