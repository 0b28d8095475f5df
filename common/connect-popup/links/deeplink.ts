import {
  API_NAMES,
  DEEPLINK_VERSION,
  type ErrorCode,
  serializeError,
  TypedError,
} from '@korvel/connect';
import { settings } from '@korvel/settings';
import { bytesToHex, safeParseUrl, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { type CommandApi, createThunk } from '@velto-common/redux-utils';
import { connectPopupCallThunk } from '../call/callThunk';
import { isForOutsiders } from '../call/deviceCalls';
import { takePopup } from '../call/takePopup';
import { CALL_SOURCE_DEEPLINK, type CallPayload, type ConnectPopupCall } from '../state/callSource';
import { CONNECT_POPUP_PREFIX, connectPopupActions } from '../state/slice';
import { getLinkPurpose, selectLinkAnswer } from './linkPayments';

/** Schemes that run code, read what is on the phone, or lead back into this very app. */
const REFUSED_SCHEMES = [
  'javascript:',
  'data:',
  'blob:',
  'file:',
  'filesystem:',
  'content:',
  'intent:',
  'about:',
  'view-source:',
  'vbscript:',
  'korvelvelto:',
  'korvel-velto-native:',
  'wc:',
];

/** Phones open this app with the links of that page, too: an answer to them would be the next request. */
const isRefused = ({ protocol, host }: URL): boolean =>
  REFUSED_SCHEMES.includes(protocol) || host === safeParseUrl(settings.connectServiceUrl)?.host;

type Reading = { call: ConnectPopupCall; callback: URL } | { refusal: ErrorCode };

const readJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const isPayload = (value: unknown): value is CallPayload =>
  typeof value === 'object' && value !== null;

/** `URL.origin` is "null" for the schemes of apps: they would all be one and the same. */
const getOrigin = ({ protocol, host }: URL) => `${protocol}//${host}`;

/** Nothing for what is no link at all. */
export function readDeeplink(link: string): Reading | undefined {
  const url = safeParseUrl(link);
  if (!url) return undefined;
  const query = Object.fromEntries(url.searchParams) as Record<string, string | undefined>;
  const { method, params, callback: callbackText, appName = '', appIcon = '' } = query;
  if (!method || !params || !callbackText || !(API_NAMES as readonly string[]).includes(method))
    return { refusal: 'Method_InvalidParameter' };
  const version = url.pathname.split('/').at(-2);
  if (!version || Number.parseInt(version, 10) > DEEPLINK_VERSION)
    return { refusal: 'Deeplink_VersionMismatch' };
  const payload = readJson(params);
  const callback = safeParseUrl(callbackText);
  if (!isPayload(payload) || !callback || isRefused(callback))
    return { refusal: 'Method_InvalidParameter' };
  const source = {
    type: CALL_SOURCE_DEEPLINK,
    origin: getOrigin(callback),
    manifest: { appName, appIcon },
  } as const;
  return { call: { source, method, payload }, callback };
}

/** Under which a link is noted as taken: it may hold a key. */
export const getLinkFingerprint = (link: string) =>
  bytesToHex(sha256(utf8ToBytes(link))).slice(0, 32);

type Link = {
  url: string;
  /** Phones hand an app that is reopened the link that once started it: it may have been answered. */
  isStarting?: boolean;
};

/** These compose the payment anew: the same link pays a second time. */
const PAYING_AGAIN = ['sendTransaction', 'composeTransaction'];

type Store = Pick<CommandApi, 'dispatch' | 'getState' | 'extra'>;

async function answerLink({ url, isStarting = false }: Link, store: Store) {
  const { dispatch, getState, extra } = store;
  const reading = readDeeplink(url);
  if (!reading) return;
  const refuse = async (code: ErrorCode) => {
    const { resolve } = await takePopup(getState);
    dispatch(connectPopupActions.setError(serializeError(TypedError(code))));
    resolve(undefined);
  };
  if ('refusal' in reading) return refuse(reading.refusal);
  const { call, callback } = reading;
  if (!(await isForOutsiders(call))) return refuse('Method_InvalidParameter');
  const link = getLinkFingerprint(url);
  const wasTaken = getState().connectPopup.takenLinks.includes(link);
  const isRepeated = wasTaken && (isStarting || PAYING_AGAIN.includes(call.method));
  // Noted before it is answered: the phone may end the app between a payment and its answer.
  dispatch(connectPopupActions.linkTaken(link));
  const purpose = getLinkPurpose(link);
  const given = await dispatch(connectPopupCallThunk({ ...call, purpose, isRepeated })).unwrap();
  await extra.services.whenHistoriesRestored?.();
  const answer = selectLinkAnswer(getState(), link, given);
  callback.searchParams.set('response', JSON.stringify(answer));
  const { origin } = call.source;
  dispatch(connectPopupActions.deeplinkCallback({ callbackUrl: callback.href, origin }));
}

/** Links that the user hasn't answered yet. */
const open = new Set<string>();
/** People press one link after the other: a heap of them is there to wear the user out. */
const MOST_OPEN = 5;

/**
 * Answers a link of another app through its callback. Refused links call nobody back, and one that was pressed
 * twice gets one answer.
 */
export const connectPopupDeeplinkThunk = createThunk(
  `${CONNECT_POPUP_PREFIX}/deeplink`,
  async (link: Link, store) => {
    if (open.has(link.url) || open.size >= MOST_OPEN) return;
    open.add(link.url);
    try {
      await answerLink(link, store);
    } finally {
      open.delete(link.url);
    }
  },
);
