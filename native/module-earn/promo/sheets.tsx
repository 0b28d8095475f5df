import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { AccountLabel, AccountTypeBadge } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  RowsCard,
  Text,
  VStack,
} from '@velto-native/atoms';
import { getMobileStakingSupport, type MobileStakingSupport } from '@velto-native/earn';
import {
  asDecimalTokenAmount,
  CoinToFiatAmountFormatter,
  CompactCryptoAmountFormatter,
  CompactTokenAmountFormatter,
  TokenToFiatAmountFormatter,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TokenIcon, TokenMetadataProvider } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { type Ref, useMemo } from 'react';
import { PositionRow } from '../positions/PositionRow';
import {
  type ChooseAccountTokenBalance,
  chooseAccountTokenBalanceToTokenMetadataSources,
  getChooseAccountBalanceData,
} from './chooseAccount';

/** Tells whether staking begins on the phone. On the other networks it begins in the desktop app, device or not. */
const canBeginHere = (symbol: NetworkSymbol | undefined) =>
  !symbol || getMobileStakingSupport(symbol) === 'manage';

const VALUE = { variant: 'body-md-strong' } as const;
const AMOUNT = { variant: 'body-sm', color: 'contentSecondary' } as const;

type AccountChoiceProps = {
  account: Account;
  token?: ChooseAccountTokenBalance;
  onPress: () => void;
};

function AccountChoice({ account, token, onPress }: AccountChoiceProps) {
  const { key, symbol, index } = account;
  const balance = getChooseAccountBalanceData(account, token);
  const { value } = balance;
  const amounts =
    balance.type === 'token'
      ? {
          value: (
            <TokenToFiatAmountFormatter
              {...VALUE}
              symbol={symbol}
              contract={balance.tokenContractAddress}
              value={value}
            />
          ),
          amount: (
            <CompactTokenAmountFormatter
              {...AMOUNT}
              networkSymbol={symbol}
              contractAddress={balance.tokenContractAddress}
              value={asDecimalTokenAmount(value)}
            />
          ),
        }
      : {
          value: <CoinToFiatAmountFormatter {...VALUE} accountKey={key} value={value} isBalance />,
          amount: <CompactCryptoAmountFormatter {...AMOUNT} symbol={symbol} value={value} />,
        };
  return (
    <PositionRow
      {...amounts}
      picture={<TokenIcon networkSymbol={symbol} />}
      title={<AccountLabel account={account} variant="body-md-strong" numberOfLines={2} />}
      note={<AccountTypeBadge accountKey={key} alignSelf="flex-start" />}
      onPress={onPress}
      testID={`@earn/choose-account/${symbol}/${index}`}
    />
  );
}

type EarnSelectAccountBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  accounts: readonly Account[];
  token?: ChooseAccountTokenBalance;
  /** Accounts may be there only because they stake already: then the support is "view". */
  support?: MobileStakingSupport;
  onSelect: (account: Account) => void;
  onClose?: () => void;
};

export function EarnSelectAccountBottomSheet({
  ref,
  accounts,
  token,
  support,
  onSelect,
  onClose,
}: EarnSelectAccountBottomSheetProps) {
  const sources = useMemo(
    () => chooseAccountTokenBalanceToTokenMetadataSources(accounts, token),
    [accounts, token],
  );
  return (
    <BottomSheetModal
      ref={ref}
      title={<Translation id="earn.earnScreen.chooseAccount.title" />}
      onClose={onClose}
      testID="@earn/choose-account"
    >
      <TokenMetadataProvider sources={sources}>
        <VStack spacing="sp12">
          {support === 'view' && (
            <Text variant="body-sm" color="contentSecondary">
              <Translation
                id={`earn.earnScreen.chooseAccount.${canBeginHere(accounts[0]?.symbol) ? 'onlyStaking' : 'onlyStakingOnPhone'}`}
              />
            </Text>
          )}
          <RowsCard>
            {accounts.map((account) => (
              <AccountChoice
                key={account.key}
                account={account}
                token={token}
                onPress={() => onSelect(account)}
              />
            ))}
          </RowsCard>
        </VStack>
      </TokenMetadataProvider>
    </BottomSheetModal>
  );
}

type NetworkSheetProps = {
  ref: Ref<BottomSheetHandle>;
  networkSymbol: NetworkSymbol | undefined;
  onClose?: () => void;
};

const nameOf = (symbol: NetworkSymbol | undefined) => (symbol ? getNetwork(symbol).name : '');

export const EarnEnableNetworkBottomSheet = ({
  ref,
  networkSymbol,
  isForStaking = false,
  onConfirm,
  onClose,
}: NetworkSheetProps & { isForStaking?: boolean; onConfirm: () => void }) => {
  const values = { networkName: nameOf(networkSymbol) };
  const description =
    isForStaking && !canBeginHere(networkSymbol) ? 'descriptionOnPhone' : 'description';
  return (
    <BottomSheetModal
      ref={ref}
      title={<Translation id="earn.earnScreen.enableNetworkModal.title" values={values} />}
      onClose={onClose}
      testID="@earn/enable-network"
    >
      <VStack spacing="sp24">
        <Text color="contentSecondary">
          <Translation id={`earn.earnScreen.enableNetworkModal.${description}`} values={values} />
        </Text>
        <Button isFullWidth onPress={onConfirm} testID="@earn/enable-network/confirm">
          <Translation id="earn.earnScreen.enableNetworkModal.button" />
        </Button>
      </VStack>
    </BottomSheetModal>
  );
};

/** Explains networks whose staking the phone shows, and doesn't begin. */
export const EarnDesktopOnlyBottomSheet = ({ ref, networkSymbol }: NetworkSheetProps) => (
  <BottomSheetModal
    ref={ref}
    title={<Translation id="earn.earnScreen.desktopOnly.title" />}
    testID="@earn/desktop-only"
  >
    <Text color="contentSecondary">
      <Translation
        id="earn.earnScreen.desktopOnly.description"
        values={{ networkName: nameOf(networkSymbol) }}
      />
    </Text>
  </BottomSheetModal>
);
