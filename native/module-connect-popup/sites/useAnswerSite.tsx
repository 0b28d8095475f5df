import { StackActions, useNavigation } from '@react-navigation/native';
import { useDispatch } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import {
  type WalletConnectPendingProposal,
  walletConnectActions,
  walletConnectApproveProposalThunk,
  walletConnectRejectProposalThunk,
} from '@velto-common/walletconnect';
import { useToast } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useEffect, useRef, useState } from 'react';

const texts = 'moduleConnectPopup.walletConnect.proposal';

/** The way out, with an answer for the site wherever the user goes. */
export function useAnswerSite({ eventId }: WalletConnectPendingProposal) {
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
    // Users who have left meanwhile have refused the site, and need no notice.
    if (isAnswered.current) return;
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
        isAnswered.current = true;
        void dispatch(walletConnectRejectProposalThunk({ eventId: latest.current }));
        dispatch(walletConnectActions.clearSessionProposal());
      }),
    [navigation, dispatch],
  );
  return { connect, refuse, isConnecting };
}
