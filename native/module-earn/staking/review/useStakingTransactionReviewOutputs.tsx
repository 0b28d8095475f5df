import { isSupportedEthStakingNetworkSymbol } from '@velto-common/staking';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { Account, StakeType } from '@velto-common/wallet-types';
import { Text } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';

const TEXTS = {
  stake: {
    title: 'earn.earnStakeOutputItem.title',
    description: 'earn.earnStakeOutputItem.description',
    pool: 'earn.earnStakeOutputItem.description',
  },
  unstake: {
    title: 'earn.earnUnstakeOutputItem.title',
    description: 'earn.earnUnstakeOutputItem.description',
    pool: 'earn.earnUnstakeOutputItem.descriptionEverstake',
  },
  claim: {
    title: 'earn.claimOutputItem.title',
    description: 'earn.claimOutputItem.description',
    pool: 'earn.claimOutputItem.descriptionEverstake',
  },
} as const satisfies Record<StakeType, Record<string, TranslationKey>>;

/** Describes a staking transaction in words: its data would tell nobody anything. */
export function useStakingTransactionReviewOutputs({
  account,
  stakeType,
  amount,
  amountWithDeposit,
}: {
  account?: Account;
  stakeType: StakeType;
  /** The amount is written with its unit. */
  amount: string;
  /** The device shows more than the stake on Solana, where each new stake account has a deposit. */
  amountWithDeposit?: string;
}) {
  const { title, description, pool } = TEXTS[stakeType];
  return {
    getOutputTitle: () => <Translation id={title} />,
    getOutputValue: () =>
      account && (
        <Text variant="body-sm">
          <Translation
            id={isSupportedEthStakingNetworkSymbol(account.symbol) ? pool : description}
            values={{ amount, displaySymbol: getNetworkDisplaySymbol(account.symbol) }}
          />
          {amountWithDeposit && (
            <>
              {' '}
              <Translation
                id="earn.earnStakeOutputItem.deposit"
                values={{ amount: amountWithDeposit }}
              />
            </>
          )}
        </Text>
      ),
  };
}
