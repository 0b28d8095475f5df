import {
  getSimulationErrorRiskLevel,
  getTxSimulationRiskSummary,
  type TxSimulationResult,
} from '@velto-common/tx-simulation';
import type { BannerFullProps } from '@velto-native/atoms';
import type { TranslationKey } from '@velto-native/intl';

type SimulatedRisk = {
  kind: 'theft' | 'suspicious' | 'failure';
  intent: BannerFullProps['intent'];
  title: TranslationKey;
  description: TranslationKey;
};

const texts = 'moduleConnectPopup.simulation.risks';

const risks = {
  theft: {
    kind: 'theft',
    intent: 'critical',
    title: `${texts}.theft.title`,
    description: `${texts}.theft.description`,
  },
  suspicious: {
    kind: 'suspicious',
    intent: 'warning',
    title: `${texts}.suspicious.title`,
    description: `${texts}.suspicious.description`,
  },
  failure: {
    kind: 'failure',
    intent: 'warning',
    title: `${texts}.failure.title`,
    description: `${texts}.failure.description`,
  },
} as const satisfies Record<SimulatedRisk['kind'], SimulatedRisk>;

/** What the user has to accept before going on; the worst first. */
export function getSimulatedRisk(
  result: TxSimulationResult | undefined,
): SimulatedRisk | undefined {
  if (!result) return undefined;
  const { validationRisk } = getTxSimulationRiskSummary(result);
  if (validationRisk) return validationRisk.level === 'malicious' ? risks.theft : risks.suspicious;
  const { simulation } = result.payload;
  const isFailure =
    simulation.status === 'Error' && getSimulationErrorRiskLevel(simulation.error) === 'error';
  return isFailure ? risks.failure : undefined;
}
