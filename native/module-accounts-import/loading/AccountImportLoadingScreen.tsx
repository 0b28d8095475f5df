import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { Box, Button, type LoadingState, Spinner, Text, VStack } from '@velto-native/atoms';
import { useIsPastDeadline } from '@velto-native/hooks';
import { Translation } from '@velto-native/intl';
import {
  type AccountsImportStackParamList,
  AccountsImportStackRoutes,
  type ImportedAccountInfo,
  RootStackRoutes,
  Screen,
  useInterceptNativeNavigation,
} from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { getAccountInfoThunk } from './getAccountInfoThunk';
import { useShowImportError } from './importErrors';

/** Most servers have answered by then. Who waits longer is shown the way back. */
const PATIENCE_MS = 10_000;
/** Between the mark of a failure and the words for it. */
const ALERT_DELAY_MS = 1000;

type AccountImportLoaderProps = { loadingState: LoadingState; onComplete: () => void };

const AccountImportLoader = ({ loadingState, onComplete }: AccountImportLoaderProps) => (
  <VStack flex={1} alignItems="center" justifyContent="center" spacing="sp24">
    <Box>
      <Spinner loadingState={loadingState} onComplete={onComplete} />
    </Box>
    <Text variant="headline-sm" textAlign="center" accessibilityLiveRegion="polite">
      <Translation id="moduleAccountImport.loading" />
    </Text>
  </VStack>
);

type Outcome =
  | { status: 'idle' }
  | { status: 'success'; accountInfo: ImportedAccountInfo }
  | { status: 'error'; message?: string };

export function AccountImportLoadingScreen() {
  const { params } =
    useRoute<
      RouteProp<AccountsImportStackParamList, AccountsImportStackRoutes.AccountImportLoading>
    >();
  const { xpubAddress, networkSymbol } = params;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const baseCurrencyCode = useSelector(selectBaseCurrency);
  const showImportError = useShowImportError(networkSymbol, navigation);
  const [begunAt, setBegunAt] = useState(Date.now);
  const isSlow = useIsPastDeadline(begunAt + PATIENCE_MS);
  const [outcome, setOutcome] = useState<Outcome>({ status: 'idle' });
  useInterceptNativeNavigation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks the same again
  useEffect(() => {
    let isWanted = true;
    setOutcome({ status: 'idle' });
    const load = async () => {
      const request = { symbol: networkSymbol, baseCurrencyCode, xpubAddress };
      const answer = await dispatch(getAccountInfoThunk(request));
      if (!isWanted) return; // a newer attempt is on its way, or the user has left
      if (getAccountInfoThunk.fulfilled.match(answer) && answer.payload)
        setOutcome({ status: 'success', accountInfo: answer.payload });
      else {
        const { payload } = answer;
        setOutcome({ status: 'error', message: typeof payload === 'string' ? payload : undefined });
      }
    };
    load();
    return () => {
      isWanted = false;
    };
  }, [networkSymbol, xpubAddress, baseCurrencyCode, dispatch, begunAt]);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const tell = () => {
    if (outcome.status === 'success')
      navigation.navigate(RootStackRoutes.AccountsImportStack, {
        screen: AccountsImportStackRoutes.AccountImportSummary,
        params: { accountInfo: outcome.accountInfo, networkSymbol },
      });
    if (outcome.status !== 'error') return;
    const { message } = outcome;
    timer.current = setTimeout(
      () => showImportError(message, () => setBegunAt(Date.now())),
      ALERT_DELAY_MS,
    );
  };
  return (
    <Screen
      isScrollable={false}
      footer={
        isSlow &&
        outcome.status === 'idle' && (
          <Button
            isFullWidth
            intent="neutral"
            priority="secondary"
            onPress={() => navigation.goBack()}
            testID="@accounts-import/back"
          >
            <Translation id="generic.buttons.back" />
          </Button>
        )
      }
    >
      <AccountImportLoader loadingState={outcome.status} onComplete={tell} />
    </Screen>
  );
}
