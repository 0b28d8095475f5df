import { selectAccountByKey } from '@velto-common/accounts';
import type { YieldPositionItem } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { AccountLabel } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  LinkRow,
  RowsCard,
  Text,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { useYieldDetailNavigation } from '@velto-native/earn';
import { getVaultApy, getYieldRateLabelType } from '@velto-native/earn-rates';
import {
  asDecimalTokenAmount,
  CompactTokenAmountFormatter,
  TokenToFiatAmountFormatter,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TokenIcon, TokenMetadataProvider, useTokenMetadataSources } from '@velto-native/tokens';
import type { Ref } from 'react';
import { ApyValue } from './ApyValue';
import { YieldPositionsIcons } from './PositionIcons';
import { PositionRow } from './PositionRow';

type YieldPositionCardProps = {
  item: YieldPositionItem;
  onOpen: (item: YieldPositionItem) => void;
};

function YieldPositionCard({ item, onOpen }: YieldPositionCardProps) {
  const { vault, accountKey, networkSymbol, tokenContractAddress, depositedAmount } = item;
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  if (!account) return null;
  const token = { networkSymbol, contractAddress: tokenContractAddress };
  return (
    <PositionRow
      picture={<TokenIcon {...token} showNetworkIcon />}
      title={
        <>
          <Text variant="body-md-strong">{vault.metadata.name}</Text>
          <AccountLabel account={account} variant="body-sm" color="contentSecondary" />
        </>
      }
      note={
        <Text variant="body-sm" color="contentBrand">
          <ApyValue
            withLabel
            apy={getVaultApy(vault)}
            rateType={getYieldRateLabelType(vault.rewardRate)}
          />
        </Text>
      }
      value={
        depositedAmount === null ? (
          <Text variant="body-sm" color="contentSecondary">
            <Translation id="earn.earnScreen.activeSheet.unknownAmount" />
          </Text>
        ) : (
          <TokenToFiatAmountFormatter
            variant="body-md-strong"
            symbol={networkSymbol}
            contract={tokenContractAddress}
            value={depositedAmount}
          />
        )
      }
      amount={
        depositedAmount !== null && (
          <CompactTokenAmountFormatter
            {...token}
            variant="body-sm"
            color="contentSecondary"
            value={asDecimalTokenAmount(depositedAmount)}
          />
        )
      }
      onPress={() => onOpen(item)}
      testID={`@earn/yield-position/${networkSymbol}/${vault.token.symbol}`}
    />
  );
}

type YieldPositionsBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  positions: readonly YieldPositionItem[];
  onOpen: (item: YieldPositionItem) => void;
};

const YieldPositionsBottomSheet = ({ ref, positions, onOpen }: YieldPositionsBottomSheetProps) => {
  const sources = useTokenMetadataSources();
  return (
    <BottomSheetModal
      ref={ref}
      title={<Translation id="earn.earnScreen.activeSheet.yieldPositionsTitle" />}
      testID="@earn/yield-positions"
    >
      <TokenMetadataProvider sources={sources}>
        <RowsCard>
          {positions.map((item) => (
            <YieldPositionCard key={item.id} item={item} onOpen={onOpen} />
          ))}
        </RowsCard>
      </TokenMetadataProvider>
    </BottomSheetModal>
  );
};

export function YieldPositionsCard({ positions }: { positions: readonly YieldPositionItem[] }) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { navigateToYieldDetail } = useYieldDetailNavigation();
  const open = ({ accountKey, receiptTokenContract }: YieldPositionItem) => {
    closeModal();
    navigateToYieldDetail({ accountKey, tokenContract: receiptTokenContract });
  };
  return (
    <>
      <LinkRow
        title={<Translation id="earn.earnScreen.depositsCard.yieldPositions" />}
        value={<YieldPositionsIcons />}
        onPress={openModal}
        testID="@earn/yield-card"
      />
      <YieldPositionsBottomSheet ref={bottomSheetRef} positions={positions} onOpen={open} />
    </>
  );
}
