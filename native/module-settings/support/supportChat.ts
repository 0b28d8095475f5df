/*
 * Makes the link to the support chat, with or without facts about the app and the device. The
 * caller passes the state and the user's consent. Without consent the bare link comes back; with
 * it the app version is added, and the model, firmware, revision and passphrase flag follow unless
 * the device is a portfolio tracker. Empty facts become undefined, while the flag is "true" or
 * "false".
 */
import { getVeltoVersion } from '@korvel/env-utils';
import { HELP_CENTER_WHAT_IS_KORVEL_VELTO_URL, withOpenChat, withUtmParams } from '@korvel/urls';
import {
  getFirmwareRevision,
  getFirmwareVersion,
  selectIsDeviceProtectedByPassphrase,
  selectIsPortfolioTrackerDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';

/**
 * Made once on load, as both outcomes start from it.
 */
const CHAT_URL = withOpenChat(HELP_CENTER_WHAT_IS_KORVEL_VELTO_URL);

/** Support sees what the user agrees to share, and nothing that tells one device from another. */
export const selectSupportChatUrl = createWeakMapSelector.withTypes<RootState>()(
  [
    (state) => selectSelectedDevice(state)?.features?.internal_model,
    (state) => getFirmwareVersion(selectSelectedDevice(state)),
    (state) => getFirmwareRevision(selectSelectedDevice(state)),
    selectIsDeviceProtectedByPassphrase,
    selectIsPortfolioTrackerDevice,
    (_state, isShared: boolean) => isShared,
  ],
  (model, firmware, revision, hasPassphrase, isTracker, isShared): string =>
    isShared
      ? withUtmParams(CHAT_URL, {
          utm_app: getVeltoVersion(),
          ...(!isTracker && {
            utm_model: model || undefined,
            utm_fw: firmware || undefined,
            utm_rev: revision || undefined,
            utm_passphrase: String(!!hasPassphrase),
          }),
        })
      : CHAT_URL,
);
