import {
  CALL_SOURCE_WALLETCONNECT,
  type ConnectPopupCallSource,
} from '@velto-common/connect-popup';
import { useSelector } from '@velto-common/redux-utils';
import {
  describePeer,
  selectPendingProposal,
  type WalletConnectPendingProposal,
} from '@velto-common/walletconnect';
import { BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Asker } from '../asker/Asker';
import { useIsThief } from '../asker/useIsThief';
import { ConnectLoader } from '../ConnectLoader';
import { Answers } from '../requests/Answers';
import { RequestScreen } from '../requests/RequestScreen';
import { OfferCard } from './OfferCard';
import { useAnswerSite } from './useAnswerSite';
import { useOffer } from './useOffer';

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

type Doubt = 'false' | 'unknown' | 'expired' | 'missing' | 'noAccount';

const DoubtBanner = ({ doubt }: { doubt: Doubt }) => (
  <BannerInline
    intent={doubt === 'false' ? 'critical' : 'warning'}
    title={<Translation id={`${texts}.${doubt}`} />}
    testID={`@walletconnect/${doubt}`}
  />
);

function Proposal({ proposal }: { proposal: WalletConnectPendingProposal }) {
  const { connect, refuse, isConnecting } = useAnswerSite(proposal);
  const offer = useOffer(proposal);
  const { account, isMissing, isSearched } = offer;
  const source = toSource(proposal);
  const isThief = useIsThief(source) || proposal.isScam === true;
  const isFalse = proposal.validation === 'INVALID';
  const isDanger = isThief || isFalse;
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
        <DoubtBanner doubt={isFalse ? 'false' : 'unknown'} />
      )}
      {proposal.expired && <DoubtBanner doubt="expired" />}
      {(!account || isMissing) && !isSearched && (
        <DoubtBanner doubt={account ? 'missing' : 'noAccount'} />
      )}
      <OfferCard {...offer} />
      {isSearched && (
        <ConnectLoader title={<Translation id="moduleTrading.form.searchingAccounts" />} />
      )}
    </RequestScreen>
  );
}

/** A site that wants to be connected: who it is, and what it would learn. */
export function WalletConnectSessionPopupScreen() {
  const proposal = useSelector(selectPendingProposal);
  return proposal ? <Proposal proposal={proposal} /> : null;
}
