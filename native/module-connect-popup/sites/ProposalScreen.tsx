import { StackActions, useNavigation } from '@react-navigation/native';
import { selectAllSuccessfulAccountsToList } from '@velto-common/accounts';
import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupCallSource,
} from '@velto-common/connect-popup';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import {
  describePeer,
  getProposalNetworks,
  selectPendingProposal,
  type WalletConnectNetworkEntry,
  type WalletConnectPendingProposal,
  walletConnectActions,
  walletConnectApproveProposalThunk,
  walletConnectRejectProposalThunk,
} from '@velto-common/walletconnect';
import { AccountLabel } from '@velto-native/accounts';
import { useToast } from '@velto-native/alerts';
import {
  BannerInline,
  type BottomSheetHandle,
  BottomSheetModal,
  Box,
  LinkRow,
  RowsCard,
  SectionHeader,
  Text,
  VStack,
} from '@velto-native/atoms';
import { NetworkIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useEffect, useRef, useState } from 'react';
import { AccountRow } from '../accounts/AccountRow';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { Answers } from '../requests/Answers';
import { RequestScreen } from '../requests/RequestScreen';
import { NetworkNames } from './NetworkNames';

const texts = 'moduleConnectPopup.walletConnect.proposal';

const toSource = ({
  origin,
  validation,
  params,
}: WalletConnectPendingProposal): ConnectPopupCallSource => ({
  type: CALL_SOURCE_WALLETCONNECT,
  origin,
  verification: validation,
  manifest: describePeer(params.proposer.metadata),
});

const withStatus = (networks: readonly WalletConnectNetworkEntry[], wanted: string) =>
  networks.filter(({ status }) => status === wanted);

/** The way out, with an answer for the site wherever the user goes. */
function useAnswerSite({ eventId }: WalletConnectPendingProposal) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { showToast } = useToast();
  const [isConnecting, setIsConnecting] = useState(false);
  const latest = useRef(eventId);
  latest.current = eventId;
  const isAnswered = useRef(false);
  const leave = () => {
    isAnswered.current = true;
    dispatch(walletConnectActions.clearSessionProposal());
    // This screen and no other, should one have come over it.
    navigation.dispatch((state) => ({ ...StackActions.pop(), target: state.key }));
  };
  const refuse = () => {
    void dispatch(walletConnectRejectProposalThunk({ eventId }));
    leave();
  };
  const connect = async (selectedDefaultAccount: Account) => {
    setIsConnecting(true);
    const isConnected = await dispatch(
      walletConnectApproveProposalThunk({ eventId, selectedDefaultAccount }),
    ).unwrap();
    setIsConnecting(false);
    const message = `${texts}.${isConnected ? 'connected' : 'failed'}` as const;
    showToast({
      intent: isConnected ? 'brand' : 'critical',
      message: <Translation id={message} />,
    });
    // Another site may have come up meanwhile: that one still waits for the user's word.
    if (latest.current === eventId) leave();
  };
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        if (isAnswered.current) return;
        void dispatch(walletConnectRejectProposalThunk({ eventId: latest.current }));
        dispatch(walletConnectActions.clearSessionProposal());
      }),
    [navigation, dispatch],
  );
  return { connect, refuse, isConnecting };
}

function Proposal({ proposal }: { proposal: WalletConnectPendingProposal }) {
  const { connect, refuse, isConnecting } = useAnswerSite(proposal);
  const source = toSource(proposal);
  const isThief = useIsThief(source) || proposal.isScam === true;
  const isFalse = proposal.validation === 'INVALID';
  const isDanger = isThief || isFalse;

  const accounts = useSelector(selectAllSuccessfulAccountsToList);
  const networks = getProposalNetworks(proposal, accounts);
  const [active, inactive, unsupported] = ['active', 'inactive', 'unsupported'].map((status) =>
    withStatus(networks, status),
  ) as [WalletConnectNetworkEntry[], WalletConnectNetworkEntry[], WalletConnectNetworkEntry[]];
  const usable = accounts.filter(({ symbol }) => active.some((one) => one.symbol === symbol));
  const [accountKey, setAccountKey] = useState<string>();
  // The network that the site has named first is what it is about.
  const likely = usable.find(({ symbol }) => symbol === active[0]?.symbol);
  const account = usable.find(({ key }) => key === accountKey) ?? likely;
  const sheet = useRef<BottomSheetHandle>(null);
  const isMissing = networks.some(({ required, status }) => required && status !== 'active');
  const isPossible = account && !isMissing && !proposal.expired;

  return (
    <RequestScreen
      title={<Translation id={`${texts}.${isDanger ? 'dangerTitle' : 'title'}`} />}
      isDanger={isDanger}
      onClose={refuse}
      footer={
        <Answers
          // A press that was meant for the site before must not connect the one that took its place.
          key={proposal.eventId}
          yes={`${texts}.${isDanger ? 'connectAnyway' : 'connect'}`}
          onYes={() => account && connect(account)}
          onNo={refuse}
          isDanger={isDanger}
          isDisabled={!isPossible || isConnecting}
        />
      }
    >
      <Asker source={source} isThief={isThief} />
      {proposal.validation !== 'VALID' && !isThief && (
        <BannerInline
          intent={isFalse ? 'critical' : 'warning'}
          title={<Translation id={`${texts}.${isFalse ? 'false' : 'unknown'}`} />}
        />
      )}
      {proposal.expired && (
        <BannerInline
          intent="warning"
          title={<Translation id={`${texts}.expired`} />}
          testID="@walletconnect/expired"
        />
      )}
      {(!account || isMissing) && (
        <BannerInline
          intent="warning"
          title={<Translation id={`${texts}.${account ? 'missing' : 'noAccount'}`} />}
        />
      )}
      <VStack spacing="sp8">
        <SectionHeader title={<Translation id={`${texts}.sees`} />} />
        <RowsCard testID="@walletconnect/proposal">
          {account && (
            <LinkRow
              icon={<NetworkIcon symbol={account.symbol} size={40} />}
              title={<AccountLabel account={account} variant="body-md-strong" />}
              note={<Translation id={`${texts}.seesNote`} />}
              onPress={() => sheet.current?.present()}
              testID="@walletconnect/account"
            />
          )}
          {active.length > 0 && <NetworkNames title={`${texts}.onNetworks`} networks={active} />}
          {inactive.length > 0 && <NetworkNames title={`${texts}.inactive`} networks={inactive} />}
          {unsupported.length > 0 && (
            <NetworkNames title={`${texts}.unsupported`} networks={unsupported} />
          )}
        </RowsCard>
        {usable.length > 1 && (
          <Box paddingHorizontal="sp16">
            <Text variant="body-sm" color="contentSecondary">
              <Translation id={`${texts}.seesOthers`} />
            </Text>
          </Box>
        )}
      </VStack>
      <BottomSheetModal
        ref={sheet}
        title={<Translation id="moduleConnectPopup.walletConnect.switchAccount" />}
      >
        <RowsCard testID="@walletconnect/accounts">
          {usable.map((one) => (
            <AccountRow
              key={one.key}
              account={one}
              isChosen={one.key === account?.key}
              onChoose={() => {
                setAccountKey(one.key);
                sheet.current?.dismiss();
              }}
            />
          ))}
        </RowsCard>
      </BottomSheetModal>
    </RequestScreen>
  );
}

/** A site that wants to be connected: who it is, and what it would learn. */
export function WalletConnectSessionPopupScreen() {
  const proposal = useSelector(selectPendingProposal);
  return proposal ? <Proposal proposal={proposal} /> : null;
}
