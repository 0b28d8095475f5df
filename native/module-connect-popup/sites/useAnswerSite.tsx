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
import { useRef, useState } from 'react';
import { useLeft } from '../requests/useLeft';

const texts = 'moduleConnectPopup.walletConnect.proposal';

/** The way out, with an answer for the site wherever the user goes. */
export function useAnswerSite({ eventId }: WalletConnectPendingProposal) {
  const dispatch = useDispatch();
  const { showToast } = useToast();
  const [isConnecting, setIsConnecting] = useState(false);
  const latest = useRef(eventId);
  latest.current = eventId;
  const answered = useRef<number>(undefined);
  /** Closes the screen as well. */
  const leave = () => {
    answered.current = eventId;
    dispatch(walletConnectActions.clearSessionProposal());
  };
  const refuse = () => {
    void dispatch(walletConnectRejectProposalThunk({ eventId }));
    leave();
  };
  useLeft(() => {
    if (answered.current !== eventId) refuse();
  });
  const connect = async (selectedDefaultAccount: Account) => {
    setIsConnecting(true);
    const isConnected = await dispatch(
      walletConnectApproveProposalThunk({ eventId, selectedDefaultAccount }),
    ).unwrap();
    // Users who have left meanwhile have refused the site, and need no notice.
    if (answered.current === eventId) return;
    setIsConnecting(false);
    const message = `${texts}.${isConnected ? 'connected' : 'failed'}` as const;
    showToast({
      intent: isConnected ? 'brand' : 'critical',
      message: <Translation id={message} />,
    });
    // Another site may have come up meanwhile: that one still waits for the user's word.
    if (latest.current === eventId) leave();
  };
  return { connect, refuse, isConnecting };
}
