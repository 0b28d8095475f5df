import type { RouteProp } from '@react-navigation/native';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import {
  getSessionNetworks,
  selectSessionAccounts,
  selectSessionByTopic,
  type WalletConnectSession,
  walletConnectSwitchSessionAccountThunk,
} from '@velto-common/walletconnect';
import { RowsCard } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  type RootStackParamList,
  type RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { AccountRow } from '../accounts/AccountRow';
import { useSessionAccount } from './useSessionAccount';

function Accounts({ session }: { session: WalletConnectSession }) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const current = useSessionAccount(session);
  const accounts = useSelector((state) => selectSessionAccounts(state, session.topic));
  const symbols = getSessionNetworks(session).map(({ symbol }) => symbol);
  const usable = accounts.filter(({ symbol }) => symbols.includes(symbol));
  const choose = (account: Account) => {
    void dispatch(walletConnectSwitchSessionAccountThunk({ account, sessionTopic: session.topic }));
    navigation.goBack();
  };
  return (
    <RowsCard testID="@walletconnect/accounts">
      {usable.map((account) => (
        <AccountRow
          key={account.key}
          account={account}
          isChosen={account.key === current?.key}
          onChoose={() => choose(account)}
        />
      ))}
    </RowsCard>
  );
}

/** Gives a connected site another account. */
export function WalletConnectSwitchAccountScreen() {
  const { params } =
    useRoute<RouteProp<RootStackParamList, RootStackRoutes.WalletConnectSwitchAccount>>();
  const session = useSelector((state) => selectSessionByTopic(state, params.topic));
  return (
    <Screen
      header={
        <ScreenHeader
          closeActionType="back"
          title={<Translation id="moduleConnectPopup.walletConnect.switchAccount" />}
        />
      }
    >
      {session && <Accounts session={session} />}
    </Screen>
  );
}
