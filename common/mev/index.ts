// Broadcasts that bots can't read before they are final.
import { selectHasBitcoinOnlyFirmware } from '@velto-common/device';
import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** The maker can switch it off from afar, whatever the user has chosen. */
export const selectIsMevProtectionFeatureEnabled = (state: RootState): boolean =>
  selectIsFeatureEnabled(state, Feature.mevProtection, true);

/** No network that such a firmware knows has bots of this kind. */
export const selectIsMevProtectionSettingsVisible = createSelector(
  [selectIsMevProtectionFeatureEnabled, selectHasBitcoinOnlyFirmware],
  (isEnabled, isBitcoinOnly) => isEnabled && !isBitcoinOnly,
);
