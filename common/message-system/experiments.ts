import { getIntegerInRangeFromString } from '@korvel/utils';
import type { ExperimentGroup, MessageSystemExperiment } from './types';

export const ExperimentId = {
  assetFirstHomeTableMobile: 'asset-first-home-table-mobile',
  tradingFeedbackForm: 'trading-feedback-form',
} as const;

const PLACES = 100;

/** The install's place in an experiment, always the same: nothing is drawn or stored. */
export const getInclusionFromInstanceId = (instanceId: string, experimentId: string): number =>
  getIntegerInRangeFromString(`${instanceId}-${experimentId}`, PLACES);

export function buildExperimentGroupRanges(groups: readonly ExperimentGroup[]) {
  let end = 0;
  return groups.map((group) => {
    const start = end;
    end += group.percentage;
    return { group, range: { start, end } };
  });
}

export const isInclusion = (value: number): boolean => value >= 0 && value < PLACES;

export function getExperimentGroupByInclusion({
  groups,
  inclusion,
}: {
  groups: readonly ExperimentGroup[];
  inclusion: number;
}): ExperimentGroup | undefined {
  if (!isInclusion(inclusion)) throw new Error('inclusion must be in [0, 99]');
  return buildExperimentGroupRanges(groups).find(
    ({ range }) => range.start <= inclusion && inclusion < range.end,
  )?.group;
}

export function getActiveExperimentGroup({
  experiment,
  instanceId,
}: {
  experiment?: MessageSystemExperiment;
  instanceId?: string;
}): ExperimentGroup | undefined {
  if (!instanceId || !experiment) return undefined;
  const inclusion = getInclusionFromInstanceId(instanceId, experiment.id);
  return getExperimentGroupByInclusion({ groups: experiment.groups, inclusion });
}

export const formatExperimentVariantsForAnalytics = (
  experiments: readonly { name: string; variant: string }[],
): string[] => experiments.map(({ name, variant }) => `${name}:${variant}`);
