import type { LinkFeeEstimate, LinkFeeRequest } from '@korvel/blockchain-link-types';
import { type Block, readBlock } from './blocks';
import type { NodeClient } from './nodeClient';
import { readQuantity, toHex, toQuantity } from './perClient';

const EIP1559_BLOCKS_TO_ANALYZE = 4;
const BLOCK_TIME_SAMPLE = 10;

/** Milliseconds; nothing when the chain is too short to tell. */
async function calculateBlockTime(client: NodeClient): Promise<number | undefined> {
  try {
    const latest = (await readBlock(client, 'latest')) as Block;
    const height = Number(latest.number);
    const earlier = (await readBlock(client, height - BLOCK_TIME_SAMPLE)) as Block;
    const seconds = Number(latest.timestamp) - Number(earlier.timestamp);
    return Math.round((seconds / (height - Number(earlier.number))) * 1000);
  } catch {
    return undefined;
  }
}

type FeeHistory = { baseFeePerGas?: string[] };

export async function calculateEip1559Fees(
  client: NodeClient,
): Promise<LinkFeeEstimate['eip1559'] | undefined> {
  try {
    const [suggested, history, blockTime] = await Promise.all([
      client.request<string>('eth_maxPriorityFeePerGas'),
      client.request<FeeHistory>(
        'eth_feeHistory',
        toQuantity(EIP1559_BLOCKS_TO_ANALYZE),
        'pending',
        [],
      ),
      calculateBlockTime(client),
    ]);
    const baseFee = readQuantity(history.baseFeePerGas?.[EIP1559_BLOCKS_TO_ANALYZE - 1] ?? '0x0');
    const level = (times: bigint, blocks: number) => {
      const tip = readQuantity(suggested) * times;
      return {
        // The base fee may rise by an eighth with each block: this lasts for five full ones.
        maxFeePerGas: (2n * baseFee + tip).toString(),
        maxPriorityFeePerGas: tip.toString(),
        ...(blockTime && { maxWaitTimeEstimate: blockTime * blocks }),
      };
    };
    return {
      baseFeePerGas: baseFee.toString(),
      low: level(1n, 4),
      medium: level(2n, 3),
      high: level(4n, 2),
    };
  } catch {
    return undefined;
  }
}

async function estimateGas(
  client: NodeClient,
  { from, to, data, value }: NonNullable<LinkFeeRequest['specific']> = {},
): Promise<string | undefined> {
  if (!to) return undefined;
  try {
    const gas = await client.request<string>('eth_estimateGas', {
      to: toHex(to),
      ...(from && { from: toHex(from) }),
      ...(data && { data: toHex(data) }),
      ...(value && { value: toQuantity(BigInt(value)) }),
    });
    return readQuantity(gas).toString();
  } catch {
    return undefined;
  }
}

export async function readFees(
  client: NodeClient,
  { blocks = [1], specific }: LinkFeeRequest,
): Promise<LinkFeeEstimate[]> {
  const [gasPrice, feeLimit, eip1559] = await Promise.all([
    client.request<string>('eth_gasPrice'),
    estimateGas(client, specific),
    calculateEip1559Fees(client),
  ]);
  return blocks.map(() => ({ feePerUnit: readQuantity(gasPrice).toString(), feeLimit, eip1559 }));
}
