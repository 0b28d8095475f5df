import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { isTokenMatchesSearch, selectAccountNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import {
  BannerInline,
  Box,
  CenteredTitleHeader,
  Loader,
  SearchInput,
  TextButton,
  VStack,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, StellarManageTokenStackRoutes } from '@velto-native/navigation';
import { TokenMetadataProvider } from '@velto-native/tokens';
import { useMemo, useState } from 'react';
import { AccountsListRowFrame } from '../rowFrame';
import {
  InactiveTokenListItem,
  stellarTokensToTokenMetadataSources,
  useInactiveStellarTokens,
} from './stellarTokens';
import { type TokenTabProps, useAccountOverviewListContentStyle } from './TokenList';

type InactiveTokensSearchHeaderProps = {
  isLoading: boolean;
  onSearchChange: (text: string) => void;
};

export function InactiveTokensSearchHeader({
  isLoading,
  onSearchChange,
}: InactiveTokensSearchHeaderProps) {
  const { translate } = useTranslate();
  return (
    <VStack spacing="sp16" paddingBottom="sp16">
      <SearchInput
        placeholder={translate('moduleStellarToken.tokenSelection.searchPlaceholder')}
        onChange={onSearchChange}
        testId="@stellar-token/search"
      />
      {isLoading && (
        <Box alignItems="center">
          <Loader />
        </Box>
      )}
    </VStack>
  );
}

export function InactiveTokensTab({
  accountKey,
  ListHeaderComponent,
  onScroll,
}: Omit<TokenTabProps, 'onSelect'>) {
  const navigation = useNavigation();
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const contentContainerStyle = useAccountOverviewListContentStyle();
  const { status, tokens, retry } = useInactiveStellarTokens(accountKey);
  const [query, setQuery] = useState('');
  const found = useMemo(
    () => tokens.filter((token) => isTokenMatchesSearch(token, query)),
    [tokens, query],
  );
  const sources = useMemo(
    () => (symbol ? stellarTokensToTokenMetadataSources(symbol, tokens) : []),
    [symbol, tokens],
  );
  if (!symbol) return null;
  const enterByHand = () =>
    navigation.navigate(RootStackRoutes.StellarManageTokenStack, {
      screen: StellarManageTokenStackRoutes.ManualTokenInput,
      params: { accountKey },
    });
  return (
    <TokenMetadataProvider sources={sources}>
      <FlashList
        data={found}
        keyExtractor={({ contract }) => contract}
        onScroll={onScroll}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={contentContainerStyle}
        ListHeaderComponent={
          <>
            {ListHeaderComponent}
            <InactiveTokensSearchHeader
              isLoading={status === 'loading'}
              onSearchChange={setQuery}
            />
            {status === 'failed' && (
              <BannerInline
                intent="warning"
                title={<Translation id="moduleStellarToken.tokenSelection.listFailed" />}
                buttonLabel={<Translation id="generic.buttons.tryAgain" />}
                onButtonPress={retry}
              />
            )}
          </>
        }
        ListEmptyComponent={
          status === 'ready' ? (
            <CenteredTitleHeader subtitle={<Translation id="search.noResults" />} />
          ) : null
        }
        ListFooterComponent={
          <Box alignItems="center" paddingTop="sp16">
            <TextButton onPress={enterByHand} testID="@stellar-token/enter-by-hand">
              <Translation id="moduleStellarToken.tokenSelection.enterByHand" />
            </TextButton>
          </Box>
        }
        renderItem={({ item: token, index }) => (
          <AccountsListRowFrame
            isFirst={index === 0}
            isLast={index === found.length - 1}
            hasBottomSpacing={false}
          >
            <InactiveTokenListItem
              networkSymbol={symbol}
              token={token}
              onPress={() =>
                navigation.navigate(RootStackRoutes.StellarManageTokenStack, {
                  screen: StellarManageTokenStackRoutes.ActivationFee,
                  params: { accountKey, tokenContract: token.contract },
                })
              }
            />
          </AccountsListRowFrame>
        )}
      />
    </TokenMetadataProvider>
  );
}
