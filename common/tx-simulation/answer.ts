// What the service says, checked where it comes in: whatever isn't as expected fails the simulation, and
// the user reads that nothing was tried out.
import { z } from 'zod';
import type { TxSimulationMethod } from './actions';

const Figure = z
  .union([z.string(), z.number()])
  .nullish()
  .transform((figure) => (figure === null || figure === undefined ? undefined : String(figure)));

const Transfer = z.object({
  /** In the asset's smallest unit. */
  raw_value: Figure,
  /** In whole units. */
  value: Figure,
  usd_price: Figure,
  /** Of a collectible. */
  token_id: Figure,
});
export type AssetTransfer = Partial<z.infer<typeof Transfer>>;

// Solana and Stellar have one transfer where EVM networks have a list.
const Transfers = z
  .union([z.array(Transfer), Transfer])
  .nullish()
  .transform((found) => (found ? [found].flat() : []));

const Asset = z.object({
  address: z.string().optional(),
  name: z.string().optional(),
  symbol: z.string().optional(),
  /** Stellar's assets have this in place of a symbol. */
  code: z.string().optional(),
  issuer: z.string().optional(),
  decimals: z.number().optional(),
});

const AssetDiff = z.object({ asset_type: z.string(), asset: Asset, in: Transfers, out: Transfers });
/** How one asset of the account would change. */
export type AssetDiff = z.infer<typeof AssetDiff>;

const Spender = z.object({
  /** In the smallest unit; collectibles are allowed all at once. */
  approval: Figure,
  is_approved_for_all: z.boolean().optional(),
});
const Exposure = z.object({
  asset_type: z.string().default(''),
  asset: Asset,
  spenders: z.record(z.string(), Spender).default({}),
});
/** An asset of the account that others could take afterwards. */
export type AssetExposure = z.infer<typeof Exposure>;

const Failure = z.object({ status: z.literal('Error'), error: z.string().default('') });

const Validation = z.object({
  result_type: z.enum(['Benign', 'Warning', 'Malicious', 'Error']),
  reason: z.string().nullish(),
  description: z.string().nullish(),
});

const GasEstimation = z.object({ status: z.string(), estimate: Figure });
export type GasEstimation = { status: string; estimate?: string };

const EvmSummary = z.object({
  assets_diffs: z.array(AssetDiff),
  exposures: z.array(Exposure).default([]),
});
const EvmAnswer = z.object({
  simulation: z
    .union([Failure, z.object({ status: z.literal('Success'), account_summary: EvmSummary })])
    .nullish(),
  validation: Validation.nullish().catch(undefined),
  gas_estimation: GasEstimation.nullish().catch(undefined),
});

const SolanaAnswer = z.object({
  status: z.string(),
  error: z.string().nullish(),
  result: z
    .object({
      simulation: z
        .object({
          account_summary: z.object({
            account_assets_diff: z.array(AssetDiff).default([]),
            account_delegations: z
              .array(z.object({ asset: Asset, asset_type: z.string(), delegate: z.string() }))
              .default([]),
          }),
        })
        .nullish(),
      validation: Validation.nullish().catch(undefined),
    })
    .nullish(),
});

const StellarAnswer = z.object({
  simulation: z
    .union([
      Failure,
      z.object({
        status: z.literal('Success'),
        account_summary: z.object({
          account_assets_diffs: z.array(AssetDiff).default([]),
          account_exposures: z.array(Exposure).default([]),
        }),
      }),
    ])
    .nullish(),
  validation: Validation.nullish().catch(undefined),
});

type Changes = { assetsDiffs: AssetDiff[]; exposures: AssetExposure[] };

/** One form for all families. */
export type TxSimulationAnswer = {
  simulation: ({ status: 'Success' } & Changes) | { status: 'Error'; error: string };
  /** Missing where the service couldn't judge it. */
  validation?: {
    result: 'Benign' | 'Warning' | 'Malicious';
    reason?: string;
    description?: string;
  };
  gasEstimation?: GasEstimation;
};
export type TxSimulationResult = { method: TxSimulationMethod; payload: TxSimulationAnswer };

function readValidation(
  found: z.infer<typeof Validation> | null | undefined,
): TxSimulationAnswer['validation'] {
  if (!found || found.result_type === 'Error') return undefined;
  const { result_type: result, reason, description } = found;
  return { result, reason: reason ?? undefined, description: description ?? undefined };
}

const failed = (error = '') => ({ status: 'Error' as const, error });
const changes = (assetsDiffs: AssetDiff[], exposures: AssetExposure[]) => ({
  status: 'Success' as const,
  assetsDiffs,
  exposures,
});

function readEvmAnswer(answer: unknown): TxSimulationAnswer {
  const { simulation, validation, gas_estimation } = EvmAnswer.parse(answer);
  return {
    simulation:
      simulation?.status === 'Success'
        ? changes(simulation.account_summary.assets_diffs, simulation.account_summary.exposures)
        : failed(simulation?.error),
    validation: readValidation(validation),
    gasEstimation: gas_estimation ?? undefined,
  };
}

function readSolanaAnswer(answer: unknown): TxSimulationAnswer {
  const { error, result } = SolanaAnswer.parse(answer);
  const summary = result?.simulation?.account_summary;
  const exposures = summary?.account_delegations.map(({ delegate, ...asset }) => ({
    ...asset,
    spenders: { [delegate]: { approval: undefined } },
  }));
  return {
    simulation:
      summary && !error
        ? changes(summary.account_assets_diff, exposures ?? [])
        : failed(error ?? undefined),
    validation: readValidation(result?.validation),
  };
}

function readStellarAnswer(answer: unknown): TxSimulationAnswer {
  const { simulation, validation } = StellarAnswer.parse(answer);
  return {
    simulation:
      simulation?.status === 'Success'
        ? changes(
            simulation.account_summary.account_assets_diffs,
            simulation.account_summary.account_exposures,
          )
        : failed(simulation?.error),
    validation: readValidation(validation),
  };
}

const readers = {
  ethereumSignTransaction: readEvmAnswer,
  ethereumSignTypedData: readEvmAnswer,
  solanaSignTransaction: readSolanaAnswer,
  stellarSignTransaction: readStellarAnswer,
};

export const readTxSimulationAnswer = (
  method: TxSimulationMethod,
  answer: unknown,
): TxSimulationResult => ({ method, payload: readers[method](answer) });
