import { selectAllSuccessfulAccountsToList } from '@velto-common/accounts';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useSelector } from '@velto-common/redux-utils';
import {
  getProposalNetworks,
  type WalletConnectPendingProposal,
} from '@velto-common/walletconnect';
import { useState } from 'react';

/** What the site would get: networks, and the accounts that the user may put first. */
export function useOffer(proposal: WalletConnectPendingProposal) {
  const accounts = useSelector(selectAllSuccessfulAccountsToList);
  const isSearching = useSelector(selectHasRunningDiscovery);
  const [accountKey, setAccountKey] = useState<string>();
  const networks = getProposalNetworks(proposal, accounts);
  const [first] = networks.filter(({ status }) => status === 'active');
  const usable = accounts.filter(({ symbol }) =>
    networks.some((one) => one.status === 'active' && one.symbol === symbol),
  );
  // The network that the site has named first is what it is about.
  const likely = usable.find(({ symbol }) => symbol === first?.symbol);
  return {
    networks,
    usable,
    account: usable.find(({ key }) => key === accountKey) ?? likely,
    chooseAccount: setAccountKey,
    isMissing: networks.some(({ required, status }) => required && status !== 'active'),
    /** Accounts that the site wants may still be found: connected now, it would get the others alone. */
    isSearched: isSearching && networks.some(({ status }) => status === 'inactive'),
  };
}
export type Offer = ReturnType<typeof useOffer>;
