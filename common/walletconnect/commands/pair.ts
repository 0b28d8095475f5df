import { VELTO_WALLETCONNECT_DEEPLINK } from '@korvel/urls';
import { resolveAfter, safeParseUrl } from '@korvel/utils';
import type { IWalletKit } from '@reown/walletkit';
import { walletConnectPairedEvent } from '@velto-common/analytics';
import {
  connectPopupActions,
  getLinkFingerprint,
  selectConnectPopupCall,
} from '@velto-common/connect-popup';
import { createSecretThunk } from '@velto-common/redux-utils';
import { getKit, isKitStarted } from '../kit/kit';
import { selectPendingProposal } from '../state/selectors';

const isPairingUri = (text: string): boolean => /^wc:[0-9a-f]+@2\?/i.test(text);

/** The pairing link inside of one that opens this app. Without it a site only brings the app to the front. */
export function readPairingLink(link: string): string | undefined {
  const url = safeParseUrl(link);
  if (!url) return undefined;
  if (url.protocol === 'wc:') return link;
  const isOwn =
    link.startsWith(VELTO_WALLETCONNECT_DEEPLINK) ||
    (/^https?:$/.test(url.protocol) && /\/deeplink\/wc\/?$/.test(url.pathname));
  return isOwn ? (url.searchParams.get('uri') ?? '') : undefined;
}

/** Milliseconds. A site that is there asks at once, and the library starts soon. */
const PATIENCE = 12_000;
const LOOK_EVERY_MS = 200;

async function comesTrue(isTrue: () => boolean): Promise<boolean> {
  const end = Date.now() + PATIENCE;
  while (!isTrue() && Date.now() < end) await resolveAfter(LOOK_EVERY_MS);
  return isTrue();
}

/** The library notes a good link before it tells the relay: what fails after that is the connection. */
const isStillGood = ({ core }: IWalletKit, uri: string): boolean =>
  core.pairing.getPairings().some(({ topic, active }) => !active && uri.includes(`${topic}@`));

export type PairingFault = 'invalid' | 'used' | 'offline' | 'silent';

/** Takes up a site's link, waits until the site asks, and else says what was wrong. */
export const walletConnectPairThunk = createSecretThunk(
  '@velto-common/walletconnect/pair',
  // The link holds the key of all that site and wallet tell each other.
  () => ({}),
  async (
    // `isStarting`: the phone has started the app with the link.
    { uri: written, isStarting = false }: { uri: string; isStarting?: boolean },
    { dispatch, getState, extra },
  ): Promise<PairingFault | undefined> => {
    const uri = written.trim();
    if (!isPairingUri(uri)) return 'invalid';
    const link = getLinkFingerprint(uri);
    // Phones hand over the link that once started the app whenever they start it anew. Its user has pressed nothing.
    if (isStarting && getState().connectPopup.takenLinks.includes(link)) return undefined;
    const isAsked = () =>
      !!selectPendingProposal(getState()) || !!selectConnectPopupCall(getState());
    // New users come with the link by which they have heard of the app, before anything has been started.
    const isStarted = await comesTrue(isKitStarted);
    const kit = isStarted ? await getKit().catch(() => undefined) : undefined;
    if (!kit) return 'offline';
    try {
      await kit.pair({ uri });
    } catch {
      // Some of the library's errors quote the link.
      console.warn('walletConnectPairThunk: the link was refused');
      return isStillGood(kit, uri) ? 'offline' : 'used';
    }
    dispatch(connectPopupActions.linkTaken(link));
    extra.services.analytics.report({ type: walletConnectPairedEvent.name });
    return (await comesTrue(isAsked)) ? undefined : 'silent';
  },
);
