import type { StaticSessionId } from '@korvel/connect';
import type { AccountKey } from '@velto-common/wallet-types';

export const CALL_SOURCE_DESKTOP_WS = 'desktop-ws';
export const CALL_SOURCE_MCP = 'mcp';
export const CALL_SOURCE_WEB = 'web';
export const CALL_SOURCE_WALLETCONNECT = 'walletconnect';
export const CALL_SOURCE_DEEPLINK = 'deeplink';

export type ConnectPopupCallSourceType =
  | typeof CALL_SOURCE_DESKTOP_WS
  | typeof CALL_SOURCE_MCP
  | typeof CALL_SOURCE_WEB
  | typeof CALL_SOURCE_WALLETCONNECT
  | typeof CALL_SOURCE_DEEPLINK;

/** How an app describes itself: nobody has checked any of it. */
type ConnectPopupManifest = {
  appName: string;
  appIcon?: string;
  appUrl?: string;
  appEmail?: string;
  npmVersion?: string;
};

export type ConnectPopupCallSource = {
  type: ConnectPopupCallSourceType;
  /** The app or site that gets the answer. A WalletConnect peer's is true only if `verification` says so. */
  origin: string;
  manifest: ConnectPopupManifest;
  /** What WalletConnect knows of the peer's origin. */
  verification?: 'VALID' | 'UNKNOWN' | 'INVALID';
};

/** A request of another app. */
export type ConnectPopupCall = {
  source: ConnectPopupCallSource;
  /** Of the device-connect library. */
  method: string;
  payload: CallPayload;
  /** The only wallet that may answer. Without it the user chooses. */
  wallet?: StaticSessionId;
  /** The only account that may pay. */
  accountKey?: AccountKey;
  /** Kept beside whatever is sent for this call, by which it is found again after a restart. */
  purpose?: string;
  /** Milliseconds since the epoch: after that nobody waits for the answer. */
  validUntil?: number;
  /** The user has connected the other app already: only what it wants is still to be approved. */
  isConnected?: boolean;
  /** Velto itself sends what was signed. */
  isSent?: boolean;
  /** The same request may have been answered before: the user has to want it again. */
  isRepeated?: boolean;
};

/** As the other app sent it: a record, or a list. */
export type CallPayload = Record<string, unknown>;

/** The description of a calling process that could not be identified. */
export const UNKNOWN_PROCESS = Object.freeze({
  name: 'Unknown',
  fullPath: 'Unknown',
  warning: true,
});
