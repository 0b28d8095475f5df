import { BigNumber } from '@korvel/utils';
import { getInstantStakeType, getTxStakeType } from '@velto-common/staking';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { formatNetworkAmount, isPending } from '@velto-common/wallet-utils';
import { Text, useHideFigures } from '@velto-native/atoms';
import { BASE_CRYPTO_MAX_DISPLAYED_DECIMALS, useFormatters } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';

/** What the pool has done at once, in the smallest unit: usually a stake and its way back take days. */
export function getInstantStake(
  transaction: AccountTransaction,
): { type: 'stake' | 'unstake'; amount: string } | undefined {
  const { descriptor, symbol, internalTransfers = [] } = transaction;
  const type = getTxStakeType(transaction);
  if (isPending(transaction) || (type !== 'stake' && type !== 'unstake')) return undefined;
  const amount = internalTransfers
    .filter((transfer) => getInstantStakeType(transfer, descriptor, symbol) === type)
    .reduce((sum, transfer) => sum.plus(transfer.amount), new BigNumber(0));
  return amount.gt(0) ? { type, amount: amount.toFixed() } : undefined;
}

export function InstantStakeBanner({ transaction }: { transaction: AccountTransaction }) {
  const { CryptoAmountFormatter } = useFormatters();
  const hide = useHideFigures();
  const instant = getInstantStake(transaction);
  if (!instant) return null;
  const { symbol } = transaction;
  const text =
    CryptoAmountFormatter.format(formatNetworkAmount(instant.amount, symbol), {
      symbol,
      isBalance: true,
      maxDisplayedDecimals: BASE_CRYPTO_MAX_DISPLAYED_DECIMALS,
      isEllipsisAppended: false,
    }) ?? '';
  return (
    <Text variant="body-sm" color="contentBrand" testID="@transactions/instant-stake">
      <Translation
        id={`transactions.instantStake.${instant.type}`}
        values={{ amount: hide(text) }}
      />
    </Text>
  );
}
