import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';

/** The maker can take staking and yield away; with both gone the tab would be empty. */
export const useIsEarnOffered = (): boolean =>
  useSelector((state) =>
    [Feature.earn.dashboard.staking, Feature.earn.dashboard.yield].some((feature) =>
      selectIsFeatureEnabled(state, feature, true),
    ),
  );
