import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { VStack } from '@velto-native/atoms';
import { useDisplayBaseCurrency } from '@velto-native/hooks';
import { selectIsUnrecognizedToken } from '@velto-native/tokens';
import { TransactionsEmptyState } from '@velto-native/transactions';
import {
  AccountDetailActionButtons,
  selectAreActionsAboveHistory,
} from './AccountDetailActionButtons';
import { AssetPriceCard } from './AssetPriceCard';
import type { AssetProps } from './graph';

type AccountDetailEmptyStateProps = AssetProps & { isRecentWindowEmpty: boolean };

export function AccountDetailEmptyState({
  isRecentWindowEmpty,
  ...asset
}: AccountDetailEmptyStateProps) {
  const { accountKey, tokenContract } = asset;
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const isUnrecognized = useSelector((state) =>
    selectIsUnrecognizedToken(state, accountKey, tokenContract),
  );
  const areActionsAbove = useSelector((state) =>
    selectAreActionsAboveHistory(state, accountKey, tokenContract),
  );
  const { shallDisplayBaseCurrency } = useDisplayBaseCurrency(symbol);
  return (
    <VStack spacing="sp24" paddingHorizontal="sp16">
      <TransactionsEmptyState isRecentWindowEmpty={isRecentWindowEmpty} />
      {!areActionsAbove && <AccountDetailActionButtons {...asset} />}
      {shallDisplayBaseCurrency && !isUnrecognized && <AssetPriceCard {...asset} />}
    </VStack>
  );
}
