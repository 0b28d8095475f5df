import { exhaustive } from '@korvel/utils';
import { useServices } from '@velto-common/redux-utils';
import type { StakeType } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEarnDeviceStatus } from '../../components/deviceStatus';

/** Reports that a form was sent on to its review, and how the device was then. */
export function useReportStakingSubmit(networkSymbol: NetworkSymbol, stakeType: StakeType) {
  const { analytics } = useServices(injectNativeAnalytics);
  const deviceStatus = useEarnDeviceStatus();
  const facts = { action: 'continue', networkSymbol, deviceStatus } as const;
  return () => {
    switch (stakeType) {
      case 'stake':
        return analytics.report({
          type: events.stakingStakeEvent.name,
          payload: { ...facts, step: 'stake-form-modal' },
        });
      case 'unstake':
        return analytics.report({
          type: events.stakingUnstakeEvent.name,
          payload: { ...facts, step: 'unstake-form-modal' },
        });
      case 'claim':
        return analytics.report({
          type: events.stakingClaimEvent.name,
          payload: { ...facts, step: 'claim-form-modal' },
        });
      default:
        return exhaustive(stakeType);
    }
  };
}
