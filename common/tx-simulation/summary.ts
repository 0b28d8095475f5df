import type { BigNumber } from '@korvel/utils';
import { BigNumber as Big } from '@korvel/utils';
import { getAssetDiffTransferAmount } from './amounts';
import type {
  AssetDiff,
  AssetExposure,
  AssetTransfer,
  TxSimulationAnswer,
  TxSimulationResult,
} from './answer';

export const isTxSimulationResultWithMethods = (
  methods: readonly string[],
  result: TxSimulationResult | undefined,
): result is TxSimulationResult => result !== undefined && methods.includes(result.method);

/** What would change in the account, and who could take something from it afterwards. */
export const getEvmSimulationSummary = ({
  simulation,
}: TxSimulationAnswer): { assetsDiffs: AssetDiff[]; exposures: AssetExposure[] } =>
  simulation.status === 'Success' ? simulation : { assetsDiffs: [], exposures: [] };

export type ValidationRisk = {
  level: 'warning' | 'malicious';
  /** The service's words. */
  description?: string;
};

export type TxSimulationRiskSummary = {
  validationRisk?: ValidationRisk;
  /** The transaction would fail, or the service couldn't try it out. */
  simulationFailure: boolean;
  /** The service hasn't judged whether it is dangerous: that isn't the same as harmless. */
  isUnchecked: boolean;
};

export function getTxSimulationRiskSummary({
  payload: { simulation, validation },
}: TxSimulationResult): TxSimulationRiskSummary {
  const { result, description, reason } = validation ?? {};
  const isRisky = result === 'Warning' || result === 'Malicious';
  return {
    validationRisk: isRisky
      ? {
          level: result === 'Malicious' ? 'malicious' : 'warning',
          description: description || reason || undefined,
        }
      : undefined,
    simulationFailure: simulation.status === 'Error',
    isUnchecked: !validation,
  };
}

/** Some typed data can't be tried out at all: that alone says nothing against them. */
export const getSimulationErrorRiskLevel = (message: string): 'warning' | 'error' =>
  message.includes('Unsupported EIP-712 message type') ? 'warning' : 'error';

export type AssetChange = {
  diff: AssetDiff;
  isIncoming: boolean;
  transfer: AssetTransfer;
  /** In whole units; none for collectibles, and for what the service can't count. */
  amount?: BigNumber;
  usd?: BigNumber;
};

const readUsd = ({ usd_price }: AssetTransfer) => {
  const usd = new Big(usd_price || Number.NaN);
  return usd.isFinite() ? usd : undefined;
};

/** One by one, what goes first. */
export function listAssetChanges(
  diffs: readonly AssetDiff[],
  /** Of assets that don't tell theirs. */
  decimals?: number,
): AssetChange[] {
  const list = (isIncoming: boolean) =>
    diffs.flatMap((diff) =>
      (isIncoming ? diff.in : diff.out).map((transfer) => ({
        diff,
        isIncoming,
        transfer,
        amount: getAssetDiffTransferAmount(transfer, diff.asset.decimals ?? decimals),
        usd: readUsd(transfer),
      })),
    );
  return [...list(false), ...list(true)];
}

export type OpenPermission = Pick<AssetExposure, 'asset' | 'asset_type'> & {
  spender: string;
  /** In whole units; missing where there is no limit. */
  limit?: BigNumber;
};

/** No token has as many: a permission for them is one for everything. */
const UNLIMITED = 1e30;

/** Those who could take something afterwards. A permission that is taken back is none. */
export const listOpenPermissions = (exposures: readonly AssetExposure[]): OpenPermission[] =>
  exposures.flatMap(({ spenders, ...asset }) =>
    Object.entries(spenders).flatMap(([spender, { approval, is_approved_for_all }]) => {
      const amount = getAssetDiffTransferAmount({ raw_value: approval }, asset.asset.decimals ?? 0);
      if (amount?.isZero() || is_approved_for_all === false) return [];
      return { ...asset, spender, limit: amount?.lt(UNLIMITED) ? amount : undefined };
    }),
  );
