import { CommonActions, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import { AccountLabelFieldHint, useAccountLabelForm } from '@velto-native/accounts';
import { useToast } from '@velto-native/alerts';
import { BannerInline, Button, VStack } from '@velto-native/atoms';
import { CryptoToFiatAmountFormatter, ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Form, TextInputField } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  AccountDetailStackRoutes,
  type AccountsImportStackParamList,
  type AccountsImportStackRoutes,
  AppTabsRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { TokenIcon } from '@velto-native/tokens';
import { useState } from 'react';
import { AccountImportOverviewCard, AccountImportSummaryScreen } from './frames';
import { importAccountThunk, selectWatchedAccount } from './importAccountThunk';

const TEXTS = 'moduleAccountImport.summaryScreen';

function useShowAccount() {
  const navigation = useNavigation();
  return (accountKey: string) =>
    navigation.dispatch(
      CommonActions.reset({
        index: 1,
        routes: [
          { name: RootStackRoutes.AppTabs, params: { screen: AppTabsRoutes.AccountsStack } },
          {
            name: RootStackRoutes.AccountDetailStack,
            params: {
              screen: AccountDetailStackRoutes.AccountDetail,
              params: { accountKey, closeActionType: 'back' },
            },
          },
        ],
      }),
    );
}

/** What is behind the key, and the name under which it is watched. */
export function AccountImportSummary() {
  const { params } =
    useRoute<
      RouteProp<AccountsImportStackParamList, AccountsImportStackRoutes.AccountImportSummary>
    >();
  const { accountInfo, networkSymbol } = params;
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { showToast } = useToast();
  const showAccount = useShowAccount();
  const [isImporting, setIsImporting] = useState(false);
  const coin = getNetworkDisplaySymbolName(networkSymbol);
  const watched = useSelector((state) =>
    selectWatchedAccount(state, { accountInfo, networkSymbol }),
  );
  const form = useAccountLabelForm(translate(`${TEXTS}.defaultName`, { coin }));
  const watch = form.handleSubmit(async ({ accountLabel }) => {
    setIsImporting(true);
    const answer = await dispatch(importAccountThunk({ accountInfo, networkSymbol, accountLabel }));
    setIsImporting(false);
    if (importAccountThunk.fulfilled.match(answer)) showAccount(answer.payload);
    else showToast({ intent: 'critical', message: translate('generic.unknownError') });
  });
  const amount = { value: accountInfo.availableBalance, symbol: networkSymbol, isBalance: false };
  return (
    <AccountImportSummaryScreen
      title={<Translation id={`${TEXTS}.title`} />}
      subtitle={<Translation id={`${TEXTS}.subtitle`} />}
      testID="@accounts-import/summary"
      footer={
        watched ? (
          <Button isFullWidth onPress={() => showAccount(watched.key)}>
            <Translation id={`${TEXTS}.showWatched`} />
          </Button>
        ) : (
          <Button
            isFullWidth
            isLoading={isImporting}
            isDisabled={isImporting}
            onPress={watch}
            testID="@accounts-import/watch"
          >
            <Translation id={`${TEXTS}.watch`} />
          </Button>
        )
      }
    >
      <VStack spacing="sp16">
        <AccountImportOverviewCard
          icon={<TokenIcon networkSymbol={networkSymbol} />}
          coinName={coin}
          cryptoAmount={
            <>
              <ExactCryptoAmountFormatter {...amount} testID="@accounts-import/balance" />
              <CryptoToFiatAmountFormatter {...amount} variant="body-sm" color="contentSecondary" />
            </>
          }
        >
          {!watched && (
            <Form form={form}>
              <VStack spacing="sp8">
                <TextInputField
                  name="accountLabel"
                  label={translate(`${TEXTS}.name`)}
                  testID="@accounts-import/name"
                />
                <AccountLabelFieldHint formControl={form.control} />
              </VStack>
            </Form>
          )}
        </AccountImportOverviewCard>
        {watched && (
          <BannerInline intent="info" title={<Translation id={`${TEXTS}.alreadyWatched`} />} />
        )}
      </VStack>
    </AccountImportSummaryScreen>
  );
}
