import { selectAreTestnetsEnabled } from '@velto-common/app-settings';
import { getStakingPromoListSymbols } from '@velto-common/earn';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';

export const selectStakingPromoListSymbols = createWeakMapSelector.withTypes<RootState>()(
  [selectAreTestnetsEnabled],
  getStakingPromoListSymbols,
);
