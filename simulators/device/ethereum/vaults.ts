// Newer firmware puts into words what calls to vaults, to the payers of their rewards, and to the wrapped coin do.
import { bytesToHex, isNewerOrEqual, type Version } from '@korvel/utils';
import { decodeFunctionData, parseAbi } from 'viem';
import type { SwapLeg } from './swaps';

export type VaultCall = {
  /** The display names the contract by what it is there for. */
  place: string;
  title: string;
  moved?: SwapLeg;
  /** These contracts are the tokens that are paid out. */
  rewards?: readonly string[];
};

const DISTRIBUTOR = '3ef3d8ba38ebe18db133cec108f4d14ce00dd9ae';
const USDC = 'a0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';
const USDT = 'dac17f958d2ee523a2206206994597c13d831ec7';
const WETH = 'c02aaa39b223fe8d0a0e5c4f27ead9083c756cc2';
const USDC_ON_BASE = '833589fcd6edb6e08f4c7c32d4f71b54bda02913';
const WRAPPED = [WETH, '4200000000000000000000000000000000000006'];

/** Each vault, by its contract, lends this token. */
const VAULTS: Record<string, string> = {
  beef01735c132ada46aa9aa4c54623caa92a64cb: USDC,
  beef047a543e45807105e51a8bbefcc5950fcfba: USDT,
  '4881ef0bf6d2365d3dd6499ccd7532bcdbce0658': WETH,
  beef010f9cb27031ad51e3333f9af9c6b1228183: USDC_ON_BASE,
};

const vaultAbi = parseAbi([
  'function deposit(uint256 assets, address receiver)',
  'function withdraw(uint256 assets, address receiver, address owner)',
  'function redeem(uint256 shares, address receiver, address owner)',
]);
const wrappedAbi = parseAbi(['function deposit()', 'function withdraw(uint256 wad)']);
const distributorAbi = parseAbi([
  'function claim(address[] users, address[] tokens, uint256[] amounts, bytes32[][] proofs)',
]);

type Call = { to: Uint8Array; value: bigint; data: Uint8Array };

/** The answer is undefined for a call that the firmware has no words for. */
export function readVaultCall(
  { to, value, data: bytes }: Call,
  firmware: Version = '0.0.0',
): VaultCall | undefined {
  const contract = bytesToHex(to);
  const data = `0x${bytesToHex(bytes)}` as const;
  const knows = (since: string) => isNewerOrEqual(firmware, since);
  try {
    if (WRAPPED.includes(contract) && knows('2.12.1')) {
      const { functionName, args } = decodeFunctionData({ abi: wrappedAbi, data });
      return functionName === 'withdraw'
        ? { place: 'Contract', title: 'Unwrap', moved: { amount: args[0] } }
        : { place: 'Contract', title: 'Wrap', moved: { amount: value } };
    }
    if (contract === DISTRIBUTOR && knows('2.12.1')) {
      const [, tokens] = decodeFunctionData({ abi: distributorAbi, data }).args;
      return { place: 'Claim from', title: 'Reward', rewards: tokens };
    }
    if (!knows('2.12.0')) return undefined;
    const { functionName, args } = decodeFunctionData({ abi: vaultAbi, data });
    // The device counts plain units where it doesn't know the vault.
    const asset = functionName === 'redeem' ? undefined : VAULTS[contract];
    const moved = { token: asset ?? contract, amount: args[0] };
    return functionName === 'deposit'
      ? { place: 'Deposit to', title: 'You deposit', moved }
      : {
          place: 'Withdraw from',
          title: functionName === 'redeem' ? 'You give back' : 'You withdraw',
          moved,
        };
  } catch {
    return undefined;
  }
}
