import { decodeErrorResult, getAddress, type Hex, maxUint256, parseAbi } from 'viem';
import { type Change, describeTransfer, type ScanWorld, toUnits, validate } from './world';

/** The service's own names: https://docs.blockaid.io/reference/supported-chains */
const CHAINS: Record<string, string> = {
  ethereum: 'eth',
  optimism: 'op',
  bsc: 'bsc',
  polygon: 'pol',
  base: 'base',
  arbitrum: 'arb',
  robinhood: 'rhc',
  hyperevm: 'hype',
  avalanche: 'avax',
  'ethereum-sepolia': 'tsep',
};
const APPROVAL = '0x8c5be1e5ebec7d5bd14f71427d1e84f3dd0314c0f7b2291e5b200ac8c7c3b925';
const ERROR = parseAbi(['error Error(string)']);

type Transaction = { from: string; to?: string; data?: Hex; value?: string };
type Question = { chain: string; account_address: string; block?: string };
type Allowance = { contract: string; spender: string; amount: bigint };

const readReason = (data: Hex): string => {
  try {
    return `execution reverted: ${decodeErrorResult({ abi: ERROR, data }).args[0]}`;
  } catch {
    return 'execution reverted';
  }
};

export function createEvmScan(world: ScanWorld) {
  const open = (chain: string) => {
    const symbol = CHAINS[chain];
    if (!symbol) throw new Error(`Input should be a supported chain, not "${chain}"`);
    return { symbol, ledger: world.chains.evm(symbol).ledger };
  };

  const describeToken = (chain: string, contract: string) => {
    const { symbol, ledger } = open(chain);
    const { name, symbol: ticker, decimals = 0 } = ledger.tokenAt(getAddress(contract)) ?? {};
    const asset = { type: 'ERC20', address: contract, name, symbol: ticker, decimals };
    return { asset, decimals, dollars: world.getDollars(symbol, contract) };
  };

  const describeExposure = (chain: string, { contract, spender, amount }: Allowance) => {
    const { asset, decimals } = describeToken(chain, contract);
    const approval = toUnits(amount, decimals);
    const isUnlimited = amount === maxUint256;
    return {
      asset_type: 'ERC20',
      asset,
      spenders: {
        [spender]: {
          approval: amount.toString(),
          exposure: [],
          summary: `Grants ${isUnlimited ? 'unlimited' : approval} ${asset.symbol}`,
        },
      },
    };
  };

  const answer = (
    { chain, account_address }: Question,
    changes: Change[],
    allowances: Allowance[],
    parties: (string | undefined)[],
  ) => ({
    block: String(open(chain).ledger.head.height),
    chain,
    account_address,
    simulation: {
      status: 'Success',
      account_summary: {
        assets_diffs: changes.map(({ asset, assetType, amount, dollars }) => {
          const size = amount < 0n ? -amount : amount;
          const transfer = [describeTransfer(size, asset.decimals ?? 0, dollars)];
          return {
            asset_type: assetType,
            asset,
            in: amount > 0n ? transfer : [],
            out: amount < 0n ? transfer : [],
          };
        }),
        exposures: allowances.map((one) => describeExposure(chain, one)),
        total_usd_diff: {},
        total_usd_exposure: {},
        traces: [],
      },
    },
    validation: validate(
      [...parties, ...allowances.map(({ spender }) => spender)].some((party) =>
        world.thieves.has(party?.toLowerCase() ?? ''),
      ),
    ),
  });

  const fail = ({ chain, account_address }: Question, error: string, to = '') => ({
    block: String(open(chain).ledger.head.height),
    chain,
    account_address,
    simulation: { status: 'Error', error, description: error },
    validation: validate(world.thieves.has(to.toLowerCase())),
    gas_estimation: { status: 'Error', error },
  });

  /** What the chain would change for the account. */
  function scanTransaction(question: Question & { data: Transaction }) {
    const { chain, account_address, data: call } = question;
    const { symbol, ledger } = open(chain);
    const account = getAddress(account_address);
    const value = BigInt(call.value || 0);
    if (ledger.balanceOf(account) < value)
      return fail(question, 'insufficient funds for gas * price + value', call.to);
    const outcome = ledger.estimate({ from: account, to: call.to, data: call.data, value });
    if (!outcome.status) return fail(question, readReason(outcome.data), call.to);

    const isMine = (address?: string) => !!address && getAddress(address) === account;
    const moves = [
      { from: account as Hex, to: call.to as Hex | undefined, value },
      ...outcome.moves,
    ];
    const coins = moves.reduce(
      (sum, move) =>
        sum + (isMine(move.to) ? move.value : 0n) - (isMine(move.from) ? move.value : 0n),
      0n,
    );
    const tokens = new Map<string, bigint>();
    for (const { contract, from, to, value: moved } of ledger.readTransfers(outcome.logs)) {
      const change = (isMine(to) ? moved : 0n) - (isMine(from) ? moved : 0n);
      tokens.set(contract, (tokens.get(contract) ?? 0n) + change);
    }
    const { name, shortcut, chainId } = ledger.network;
    const native: Change = {
      asset: {
        type: 'NATIVE',
        chain_name: name,
        chain_id: chainId,
        name,
        symbol: shortcut,
        decimals: 18,
        logo_url: '',
      },
      assetType: 'NATIVE',
      amount: coins,
      dollars: world.getDollars(symbol),
    };
    const changes = [
      native,
      ...[...tokens].map(([contract, amount]) => ({
        ...describeToken(chain, contract),
        assetType: 'ERC20',
        amount,
      })),
    ].filter(({ amount }) => amount !== 0n);
    const allowances = outcome.logs.flatMap(({ address, topics: [topic, owner, spender], data }) =>
      topic === APPROVAL && owner && spender && isMine(`0x${owner.slice(26)}`)
        ? [{ contract: address, spender: `0x${spender.slice(26)}`, amount: BigInt(data) }]
        : [],
    );
    const used = outcome.gasUsed.toString();
    return {
      ...answer(question, changes, allowances, [call.to]),
      gas_estimation: { status: 'Success', used, estimate: used },
    };
  }

  /** Permits (EIP-2612) alone: of other messages nobody can tell what they will be used for. */
  function scanMessage(question: Question & { data: { method: string; params: string[] } }) {
    const { primaryType, domain, message } = JSON.parse(question.data.params[1] ?? '{}');
    if (primaryType !== 'Permit')
      return fail(
        question,
        `Unsupported EIP-712 message type: ${primaryType}`,
        domain?.verifyingContract,
      );
    const { spender, value } = message;
    const contract = domain.verifyingContract;
    return answer(question, [], [{ contract, spender, amount: BigInt(value) }], [contract]);
  }

  return { scanTransaction, scanMessage };
}
