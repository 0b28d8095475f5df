import { StackActions, useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { AccountsListRow, selectAccountListSections } from '@velto-native/accounts';
import { Box, SectionHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { AccountDetailStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { isNetworkWithTokens } from '@velto-native/tokens';

const MOST_TOKENS = 2;

/** The most valuable tokens of the account; its overview has the others, and those that are hidden. */
export function TokensPreview({ accountKey }: { accountKey: AccountKey }) {
  const navigation = useNavigation();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const sections = useSelector((state) => selectAccountListSections(state, accountKey));
  const hasTokens = !!account?.tokens?.length || account?.networkType === 'stellar';
  if (!account || !isNetworkWithTokens(account.symbol) || !hasTokens) return null;
  const shown = (sections ?? [])
    .flatMap((section) => (section.type === 'token' ? [section.token] : []))
    .slice(0, MOST_TOKENS);
  const openToken = (tokenContract: string) =>
    // Navigating would only change what this very screen is about.
    navigation.dispatch(
      StackActions.push(AccountDetailStackRoutes.AccountDetail, {
        accountKey,
        tokenContract,
        closeActionType: 'back',
      }),
    );
  return (
    <VStack spacing="sp8" testID="@account-detail/tokens">
      <SectionHeader
        title={<Translation id="generic.tokens" />}
        link={<Translation id="moduleAccounts.accountDetail.allTokens" />}
        onPressLink={() => navigation.navigate(RootStackRoutes.AccountOverview, { accountKey })}
      />
      <Box>
        {shown.map(({ contract }, place) => (
          <AccountsListRow
            key={contract}
            accountKey={accountKey}
            tokenContract={contract}
            isFirst={place === 0}
            isLast={place === shown.length - 1}
            hasBottomSpacing={false}
            onSelectAccount={() => openToken(contract)}
          />
        ))}
      </Box>
    </VStack>
  );
}
