import type { CardanoProtocolParams } from '@korvel/network-cardano-coin-selection';
import { assertBackendSupported, initBlockchain } from '../../backend/BlockchainLink';
import type { SendCoreMessage } from '../../contract/messages';
import { getCoinInfoOrThrow } from '../../data/coinInfo';

const LIFETIME = 600_000;

const PRICES = ['minFeeA', 'minFeeB', 'keyDeposit', 'coinsPerUtxoByte'] as const;
/** The network's constitution keeps its prices far below. Each token travels with coins, which are at stake. */
const MOST_TIMES_DEARER = 10n;

const isExorbitant = (params: CardanoProtocolParams, defaults: CardanoProtocolParams): boolean =>
  PRICES.some((price) => BigInt(params[price]) > MOST_TIMES_DEARER * BigInt(defaults[price]));

const cache = new Map<string, { params: CardanoProtocolParams; fetchedAt: number }>();

export const clearCardanoProtocolParamsCache = (): void => cache.clear();

type Options = {
  testnet: boolean;
  postMessage: SendCoreMessage;
  defaults: CardanoProtocolParams;
};

/** What the network asks for now, or what it asked for when this was written. */
export async function getCardanoProtocolParams({
  testnet,
  postMessage,
  defaults,
}: Options): Promise<CardanoProtocolParams> {
  const coinInfo = getCoinInfoOrThrow(testnet ? 'tada' : 'ada');
  const { shortcut } = coinInfo;
  const cached = cache.get(shortcut);
  if (cached && Date.now() - cached.fetchedAt < LIFETIME) return cached.params;
  try {
    assertBackendSupported(coinInfo);
    const backend = await initBlockchain(coinInfo, postMessage);
    const current = await backend.getCardanoProtocolParameters();
    const { minFeeA, minFeeB, keyDeposit, poolDeposit, maxTxSize } = current;
    const params = {
      minFeeA: `${minFeeA}`,
      minFeeB: `${minFeeB}`,
      keyDeposit,
      poolDeposit,
      maxTxSize,
      coinsPerUtxoByte: current.coinsPerUtxoByte ?? defaults.coinsPerUtxoByte,
      maxValueSize: current.maxValueSize ?? defaults.maxValueSize,
    };
    if (isExorbitant(params, defaults)) return defaults;
    cache.set(shortcut, { params, fetchedAt: Date.now() });
    return params;
  } catch {
    return defaults;
  }
}
