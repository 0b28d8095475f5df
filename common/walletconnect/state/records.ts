import type { WalletKitTypes } from '@reown/walletkit';
import type { Account } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ProposalTypes, SessionTypes, Verify } from '@walletconnect/types';

export const WALLETCONNECT_MODULE = '@velto/walletconnect';

/** What the relay's service says of a site's address: it holds, it is another's, or nobody knows. */
export type Validation = Verify.Context['verified']['validation'];

/** As the library keeps it. */
export type WalletConnectSession = SessionTypes.Struct & {
  validation?: Validation;
  /** The account that the user has chosen for the site. */
  lastAccount?: Account;
};

/** A site that waits for the user's word. */
export type WalletConnectPendingProposal = {
  eventId: number;
  params: ProposalTypes.Struct;
  origin: string;
  validation: Validation;
  isScam?: boolean;
  expired?: boolean;
};

/** One network of a session or proposal, for the screens. */
export type WalletConnectNetworkEntry = {
  namespaceId: string;
  symbol?: NetworkSymbol;
  name: string;
  status: 'active' | 'inactive' | 'unsupported';
  required: boolean;
};

export type SessionRequest = WalletKitTypes.SessionRequest;
export type SessionProposal = WalletKitTypes.SessionProposal;
export type SessionAuthenticate = WalletKitTypes.SessionAuthenticate;
export type Namespaces = Record<string, Required<SessionTypes.BaseNamespace>>;
