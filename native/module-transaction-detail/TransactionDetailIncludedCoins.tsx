import type { AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import {
  BottomSheetModal,
  Card,
  HStack,
  IconCircle,
  ListRow,
  PressableOpacity,
  RowsCard,
  Text,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  TokenIcon,
  TokenMetadataProvider,
  TokenName,
  useTokenMetadataSources,
} from '@velto-native/tokens';
import type { ReactNode } from 'react';
import { TransactionDetailTokenAmount } from './summary/amounts';

type IncludedCoinsSheetTriggerProps = { title: ReactNode; onPress: () => void };

const IncludedCoinsSheetTrigger = ({ title, onPress }: IncludedCoinsSheetTriggerProps) => (
  <Card noPadding borderColor="borderNeutral">
    <PressableOpacity
      accessibilityRole="button"
      onPress={onPress}
      testID="@transaction-detail/included-coins"
    >
      <HStack alignItems="center" spacing="sp12" padding="sp12">
        <IconCircle name="treeStructure" size={36} />
        <Text variant="body-md-strong" style={{ flex: 1 }}>
          {title}
        </Text>
        <Icon name="caretCircleRight" color="contentBrand" />
      </HStack>
    </PressableOpacity>
  </Card>
);

type ListItemProps = { transfer: TokenTransfer; transaction: AccountTransaction };

const TransactionDetailListItem = ({ transfer, transaction }: ListItemProps) => {
  const token = { networkSymbol: transaction.symbol, contractAddress: transfer.contract };
  return (
    <ListRow
      padding="sp12"
      icon={<TokenIcon {...token} size="small" />}
      trailing={
        <TransactionDetailTokenAmount
          variant="body-sm"
          tokenTransfer={transfer}
          transaction={transaction}
        />
      }
    >
      <TokenName {...token} variant="body-sm-strong" numberOfLines={2} />
    </ListRow>
  );
};

type TransactionDetailIncludedCoinsProps = {
  transaction: AccountTransaction;
  /** What the screen is about already. */
  selectedTokenContract?: string;
};

/** The tokens that moved together with what the screen shows. */
export function TransactionDetailIncludedCoins({
  transaction,
  selectedTokenContract,
}: TransactionDetailIncludedCoinsProps) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const sources = useTokenMetadataSources();
  const selected = findToken(transaction.tokens, selectedTokenContract);
  const others = transaction.tokens.filter(
    (transfer) => transfer !== selected && transfer.type !== 'self',
  );
  if (!others.length) return null;
  const title = (
    <Translation id="transactions.detail.includedCoins" values={{ count: others.length }} />
  );
  return (
    <>
      <IncludedCoinsSheetTrigger title={title} onPress={openModal} />
      <BottomSheetModal ref={bottomSheetRef} title={title}>
        <TokenMetadataProvider sources={sources}>
          <RowsCard>
            {others.map((transfer, place) => (
              <TransactionDetailListItem
                // biome-ignore lint/suspicious/noArrayIndexKey: one token can move twice
                key={place}
                transfer={transfer}
                transaction={transaction}
              />
            ))}
          </RowsCard>
        </TokenMetadataProvider>
      </BottomSheetModal>
    </>
  );
}
