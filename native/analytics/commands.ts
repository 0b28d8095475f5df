/*
 * Starts analytics for one launch and answers the client's on and off switches.
 * `initAnalyticsThunk` takes the stored answer and ids from the store, hands them to the client
 * with two callbacks, and finally writes the ids and the answer in force back. The callbacks
 * dispatch the two other thunks, which report the answer, set the Sentry permission to match and
 * update the store.
 */
import { getCommitHash } from '@korvel/env-utils';
import {
  analyticsActions,
  getTrackingRandomId,
  selectAnalytics,
  selectHasUserAllowedTracking,
} from '@velto-common/analytics';
import { createThunk } from '@velto-common/redux-utils';
import { isProduction } from '@velto-native/config';
import { allowSentryReport, setSentryUser } from '@velto-native/error-reporting';
import { injectNativeAnalytics } from './analytics';
import { settingsDataPermissionEvent } from './events';

const ACTION_PREFIX = '@velto-native/analytics';

/** Runs when the user switches reporting on. */
const enableAnalyticsThunk = createThunk(
  `${ACTION_PREFIX}/enableAnalyticsThunk`,
  (_: void, { dispatch, extra }) => {
    const { analytics } = injectNativeAnalytics(extra.services);
    analytics.report({
      type: settingsDataPermissionEvent.name,
      payload: { analyticsPermission: true },
    });
    allowSentryReport(true);
    dispatch(analyticsActions.enableAnalytics());
  },
);

/** Runs when the user switches reporting off; that alone is still reported. */
const disableAnalyticsThunk = createThunk(
  `${ACTION_PREFIX}/disableAnalyticsThunk`,
  (_: void, { dispatch, extra }) => {
    const { analytics } = injectNativeAnalytics(extra.services);
    // `force` carries this report past the refusal it announces: the test sees it arrive with
    // permission `false`, while a report made after the switch-off does not.
    analytics.report(
      { type: settingsDataPermissionEvent.name, payload: { analyticsPermission: false } },
      { force: true },
    );
    allowSentryReport(false);
    dispatch(analyticsActions.disableAnalytics());
  },
);

export const initAnalyticsThunk = createThunk(
  `${ACTION_PREFIX}/init`,
  (_: void, { dispatch, getState, extra }) => {
    const { analytics } = injectNativeAnalytics(extra.services);
    const stored = selectAnalytics(getState());
    // The session id is new at each start. The instance id is made when none is stored and kept
    // from then on, so a restart is the same install in another session.
    const sessionId = getTrackingRandomId();
    const instanceId = stored.instanceId ?? getTrackingRandomId();

    analytics.init(selectHasUserAllowedTracking(getState()), {
      instanceId,
      sessionId,
      environment: 'mobile',
      url: stored.customUrl,
      loggerEnabled: stored.isLoggerEnabled,
      commitId: getCommitHash(),
      isDev: !isProduction(),
      callbacks: {
        onEnable: () => dispatch(enableAnalyticsThunk()),
        onDisable: () => dispatch(disableAnalyticsThunk()),
      },
    });
    // Read again: an answer that was given before this is in force by now.
    const { enabled, confirmed } = selectAnalytics(getState());
    allowSentryReport(enabled);
    setSentryUser(instanceId);

    dispatch(analyticsActions.initAnalytics({ instanceId, sessionId, enabled, confirmed }));
  },
);
