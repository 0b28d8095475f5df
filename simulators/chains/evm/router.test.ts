import { encodeFunctionData, erc20Abi } from 'viem';
import { generatePrivateKey, privateKeyToAccount } from 'viem/accounts';
import { beforeAll, expect, it } from 'vitest';
import { createEvmChain } from '.';
import { createOrder, createSwap, ETHER, fillOrder, ROUTER, setWorth } from './router';

const USDC = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const OTHER = '0xFA22515E43658ce56A7682B801e9B5456f511420';
const user = privateKeyToAccount(generatePrivateKey());
const chain = createEvmChain('eth');
const { ledger } = chain;

beforeAll(() => {
  ledger.addContract(ROUTER, 'Router');
  chain.addToken({ contract: USDC, name: 'USD Coin', symbol: 'USDC', decimals: 6 });
  chain.fund(user.address, 10n ** 19n);
  chain.fund(ROUTER, 10n ** 20n);
  chain.fundToken(USDC, ROUTER, 10n ** 12n);
  chain.fundToken(USDC, user.address, 10_000_000n);
  // An ether costs 3000 dollars.
  chain.call(setWorth(ETHER, 3000n));
  chain.call(setWorth(USDC, 10n ** 12n));
  chain.mine();
});

const attempt = (swap: Parameters<typeof createSwap>[0]) =>
  ledger.try({ ...createSwap(swap), from: user.address });

it('pays out what a swap is worth, to whom it names, or nothing at all', () => {
  const swap = { from: ETHER, to: USDC, amount: 10n ** 18n, least: 3_000_000_000n };
  expect(ledger.readTransfers(attempt(swap).logs)).toMatchObject([
    { contract: USDC, to: user.address, value: 3_000_000_000n },
  ]);
  expect(ledger.readTransfers(attempt({ ...swap, receiver: OTHER }).logs)).toMatchObject([
    { to: OTHER },
  ]);
  expect(attempt({ ...swap, least: 3_000_000_001n }).status).toBe(0);
  // The router takes no tokens without an allowance.
  expect(attempt({ from: USDC, to: ETHER, amount: 5n, least: 0n }).status).toBe(0);
});

it('fills an order once, before it expires, and only for the one who signed it', async () => {
  const now = Math.floor(Date.now() / 1000);
  const details = { from: USDC, to: ETHER, amount: 3_000_000n, least: 10n ** 15n, chainId: 1 };
  const order = createOrder({ ...details, maker: user.address, expiration: now + 60 });
  const signature = await user.signTypedData(order as never);
  const approval = { abi: erc20Abi, functionName: 'approve', args: [ROUTER, 10n ** 9n] } as const;
  const gas = { gas: 100_000n, maxFeePerGas: ledger.baseFee * 2n, maxPriorityFeePerGas: 1n };
  const data = encodeFunctionData(approval);
  chain.push(
    await user.signTransaction({ ...gas, type: 'eip1559', chainId: 1, nonce: 0, to: USDC, data }),
  );
  chain.mine();

  const fill = (one: typeof order) => {
    const txid = chain.call(fillOrder(one, signature));
    chain.mine();
    return ledger.entries.get(txid)?.outcome?.status;
  };
  const had = ledger.balanceOf(user.address);
  expect(fill({ ...order, message: { ...order.message, takingAmount: '1' } })).toBe(0);
  expect(fill(order)).toBe(1);
  expect(ledger.balanceOf(user.address) - had).toBe(10n ** 15n);
  expect(ledger.tokenBalanceOf(USDC, user.address)).toBe(7_000_000n);
  expect(fill(order)).toBe(0);

  const late = createOrder({ ...details, maker: user.address, expiration: now - 60 });
  const signedLate = fillOrder(late, await user.signTypedData(late as never));
  expect(ledger.try({ ...signedLate, from: user.address }).status).toBe(0);
});
