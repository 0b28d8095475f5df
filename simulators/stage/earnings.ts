// The test wallet has put some coins to work: it has stakes of each kind, shares of a vault, and rewards.
import { address } from '@solana/kit';
import {
  type Chains,
  DISTRIBUTOR,
  depositCalls,
  hoursAgo,
  MORPHO_TOKEN,
  openStakingPool,
  openVaults,
  stakeFor,
  VAULTS,
} from '@velto-simulators/chains';
import type { createEarnService } from '@velto-simulators/services';
import { WALLET } from './testWallet';

const ETHER = 10n ** 18n;
const EVERSTAKE_VALIDATOR = '9QU2QSxhb24FUX3Tu2FpczXjpK3VYrvRudywSZaM29mF';
const STAKE_PROGRAM = 'Stake11111111111111111111111111111111111111';

/** The first Cardano account is with a pool that pays, the second with one that no longer does. */
const CARDANO = [
  {
    stake: 'stake1u8j40zgr2gy4788kl54h6x3gu0pukq5lfr8nflufpg5dzaskqlx2l',
    pool: 'pool1xflehvzad4wr6rrvf6eea65jst5af0r4k0rh4xvmnqgvkzt3xjt',
    rewards: 3_120_000n,
  },
  {
    stake: 'stake1uytze07evrznjvz5r3ny883pkcq3lmtf06l4gzlcdtkr0cqwlxrdw',
    pool: 'pool1k2qhlrrweu8fecd4hx4hn22lv00nrd3rjdxj6durax7m78q7ynu',
    rewards: 0n,
  },
];
const SECOND_CARDANO_ACCOUNT =
  'addr1q9kjqjg3yfql7uspafzanp0xq4fvuqzgyewhqhcqnk94w4gk9jlajcx98yc9g8rxgw0zrdsprlkkjl4l2s9ls6hvxlsqj9j8fm';

function stakeEther(chains: Chains): void {
  const chain = chains.evm('eth');
  openStakingPool(chain);
  chain.mine();
  stakeFor(chain, WALLET.eth, (3n * ETHER) / 2n);
  chain.mine();
}

function stakeSolana(chains: Chains): void {
  const { ledger } = chains.solana('sol');
  const owner = address(WALLET.sol);
  const stake = 2_000_000_000n;
  const rent = ledger.rentFor(200);
  const meta = {
    rentExemptReserve: rent,
    authorized: { staker: owner, withdrawer: owner },
    lockup: { unixTimestamp: 0n, epoch: 0n, custodian: owner },
  };
  const delegation = {
    voterPubkey: address(EVERSTAKE_VALIDATOR),
    stake,
    activationEpoch: BigInt(ledger.epoch - 5),
    deactivationEpoch: 2n ** 64n - 1n,
    reserved: Array(8).fill(0),
  };
  const delegated = { delegation, creditsObserved: 0n };
  ledger.accounts.set('4t497inT1EaCvHKiqyZH9b88yJoRzxYd93ezzNfGsAes', {
    lamports: stake + rent,
    owner: STAKE_PROGRAM,
    content: { kind: 'stake', state: { __kind: 'Stake', fields: [meta, delegated, { bits: 0 }] } },
  });
}

function stakeCardano(chains: Chains): void {
  const chain = chains.cardano('ada');
  const payments = [
    chain.fund(WALLET.ada, 5_000_000),
    chain.fund(SECOND_CARDANO_ACCOUNT, 64_000_000),
  ];
  for (const [place, { stake: account, pool, rewards }] of CARDANO.entries()) {
    const change = { account, pool, isRegistered: true, drep: 'drep_always_abstain' };
    chain.ledger.entries.get(payments[place] as string)?.changes.push(change);
    chain.reward(account, rewards);
  }
  chain.mine();
}

function stakeTron(chains: Chains): void {
  const account = chains.tron('trx').ledger.accountOf(WALLET.trx);
  if (!account) return;
  const day = 24 * 3600;
  account.frozen.BANDWIDTH += 400_000_000n;
  account.votes = [
    { address: 'TGyrSc9ZmTdbYziuk1SKEmdtCdETafewJ9', count: 100 },
    { address: 'TH7Fe1W8CcLeqN4LGfqX1R9EpsnrJBQJij', count: 300 },
  ];
  account.unstaking.push({
    amount: 50_000_000n,
    expireTime: Math.floor(Date.now() / 1000) + 9 * day,
  });
}

function deposit(chains: Chains, earn: Earn): void {
  const chain = chains.evm('eth');
  openVaults(chain);
  const [vault] = VAULTS;
  if (!vault) return;
  for (const call of depositCalls(vault, 500_000_000n, WALLET.eth)) chain.call(call);
  chain.mine();
  // Coins that the vault earns belong to its shares.
  chain.fundToken(vault.asset.contract, vault.contract, 15_400_000);
  chain.fundToken(MORPHO_TOKEN.contract, DISTRIBUTOR, 1000n * ETHER);
  chain.mine();
  earn.addReward('eth', {
    user: WALLET.eth,
    token: MORPHO_TOKEN.contract,
    amount: (125n * ETHER) / 10n,
  });
  chain.mine();
}

type Earn = ReturnType<typeof createEarnService>;

/** The stake has to be made before all others: it earns only days later, and chains begin with the oldest. */
export function addStakedEther(chains: Chains): void {
  chains.whenFirstUsed('eth', () => hoursAgo(24 * 6, () => stakeEther(chains)));
}

/** The wallet needs its coins and tokens before it can earn with them. */
export function addEarnings(chains: Chains, earn: Earn): void {
  const past = (symbol: string, act: () => void) =>
    chains.whenFirstUsed(symbol, () => hoursAgo(12, act));
  past('eth', () => deposit(chains, earn));
  past('base', () => openVaults(chains.evm('base')));
  past('sol', () => stakeSolana(chains));
  past('ada', () => stakeCardano(chains));
  past('trx', () => stakeTron(chains));
}
