import { selectAccountByKey } from '@velto-common/accounts';
import { selectYieldPositions, useEarnVaults } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { LinkRow, RowsCard } from '@velto-native/atoms';
import { useYieldDetailNavigation } from '@velto-native/earn';
import { TokenYieldRateBadge } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';
import type { AssetProps } from './graph';

/** A vault's shares are a token like others: this leads to what they stand for. */
export function YieldVaultBanner({ accountKey, tokenContract }: AssetProps) {
  const { yieldOpportunities } = useEarnVaults();
  const { navigateToYieldDetail } = useYieldDetailNavigation();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const position = useSelector((state) => selectYieldPositions(state, yieldOpportunities)).find(
    (one) => one.accountKey === accountKey && one.receiptTokenContract === tokenContract,
  );
  if (!account || !position) return null;
  const contract = position.receiptTokenContract;
  return (
    <RowsCard>
      <LinkRow
        title={
          <Translation
            id="earn.vaultDetail.title"
            values={{ symbol: position.vault.token.symbol }}
          />
        }
        note={<TokenYieldRateBadge account={account} token={{ contract }} variant="active" />}
        onPress={() => navigateToYieldDetail({ accountKey, tokenContract: contract })}
        testID="@account-detail/vault"
      />
    </RowsCard>
  );
}
