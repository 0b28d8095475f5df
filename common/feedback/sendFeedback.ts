/*
 * Sends feedback as the query string of a single request, whose path picks the log by kind of
 * feedback and by build. The thunk encodes the payload, waits for the answer and reports the
 * outcome both as a toast and as its own result.
 */
import { isCodesignBuild } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import { fetchInTime } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import { notificationsActions } from '@velto-common/toast-notifications';

/**
 * Read once when the module loads; later changes to the setting have no effect.
 */
export const FEEDBACK_ENDPOINT = `${settings.dataHostUrl}/velto`;

type Value = string | number | boolean | readonly string[] | null | undefined;

export type FeedbackRequest = {
  /** Bug reports have a log of their own. */
  type: 'BUG' | 'SUGGESTION';
  payload: Record<string, Value>;
};

export const getFeedbackUrl = (type: string): string =>
  [
    FEEDBACK_ENDPOINT,
    type === 'BUG' ? 'bugs' : 'feedback',
    isCodesignBuild() ? 'stable.log' : 'develop.log',
  ].join('/');

/**
 * Undefined and null fields are left out, but '', 0 and false are sent. A list is joined by
 * commas: ['a:1', 'b:2'] becomes 'a:1,b:2' before escaping.
 */
const encode = (payload: FeedbackRequest['payload']) =>
  new URLSearchParams(
    Object.entries(payload).flatMap(([name, value]) =>
      value === undefined || value === null ? [] : [[name, String(value)]],
    ),
  ).toString();

/** Tells the user how it went. Only an answer that takes the feedback in counts as sent. */
export const sendFeedbackThunk = createThunk<void, FeedbackRequest>(
  '@velto/feedback/sendFeedback',
  async ({ type, payload }, { dispatch, rejectWithValue }) => {
    try {
      const response = await fetchInTime(`${getFeedbackUrl(type)}?${encode(payload)}`);
      // Throwing here sends an error status down the same path as a failed connection.
      if (!response.ok) throw new Error(`the server answered ${response.status}`);
    } catch (error) {
      console.error('failed to send user feedback', error);
      dispatch(notificationsActions.addToast({ type: 'user-feedback-send-error' }));
      return rejectWithValue('Failed to send feedback');
    }
    dispatch(notificationsActions.addToast({ type: 'user-feedback-send-success' }));
  },
);
