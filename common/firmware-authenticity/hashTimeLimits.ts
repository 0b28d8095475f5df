import {
  Feature,
  parseTimeoutThresholdsPerModel,
  selectFeatureConfig,
} from '@velto-common/message-system';
import type { RootState } from '@velto-common/redux-utils';

/** Milliseconds. Other models are so fast that no limit of our own would tell anything. */
export const FW_HASH_CHECK_DEFAULT_TIMEOUTS: Record<string, number | undefined> = { QA10: 1500 };

const isLimit = (value: unknown): value is number => typeof value === 'number' && value > 0;

/** What the maker has learned since this version was built counts more than what it knew then. */
export function selectFirmwareHashTimeLimits(state: RootState): Record<string, number | undefined> {
  const remote = parseTimeoutThresholdsPerModel(
    selectFeatureConfig(state, Feature.firmwareHashCheckTimeout),
  );
  const limits = Object.entries(remote).filter((entry): entry is [string, number] =>
    isLimit(entry[1]),
  );
  return { ...FW_HASH_CHECK_DEFAULT_TIMEOUTS, ...Object.fromEntries(limits) };
}
