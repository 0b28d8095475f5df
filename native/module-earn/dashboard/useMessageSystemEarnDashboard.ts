import { useMessageSystemEarnDashboard as useSection } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { selectLocale } from '@velto-native/intl';

export type EarnSection = 'staking' | 'yield';

/** Tells whether the maker has switched a section off, and what he says about it. */
export const useMessageSystemEarnDashboard = (type: EarnSection) =>
  useSection({ type, locale: useSelector(selectLocale) });
