import { decodeFunctionData, encodeFunctionResult, erc20Abi, getAddress, type Hex } from 'viem';

export type TokenInfo = {
  contract: string;
  name: string;
  symbol: string;
  decimals: number;
  /** Where a network has several kinds. */
  standard?: string;
};
export type TokenTransfer = TokenInfo & { from: string; to: string; value: bigint };

/** An ERC-20 contract, as far as wallets use one. */
export class Token {
  constructor(
    readonly info: TokenInfo,
    private readonly balances = new Map<string, bigint>(),
    private readonly allowances = new Map<string, bigint>(),
  ) {}

  copy(): Token {
    return new Token(this.info, new Map(this.balances), new Map(this.allowances));
  }

  balanceOf(owner: string): bigint {
    return this.balances.get(owner) ?? 0n;
  }

  give(to: string, amount: bigint): void {
    this.balances.set(to, this.balanceOf(to) + amount);
  }

  private transfer(from: string, to: string, amount: bigint): TokenTransfer | undefined {
    if (this.balanceOf(from) < amount) return undefined;
    this.balances.set(from, this.balanceOf(from) - amount);
    this.give(to, amount);
    return { ...this.info, from, to, value: amount };
  }

  /** What a call moves; nothing when the contract turns it down. */
  execute(sender: string, data: Hex): TokenTransfer[] | undefined {
    try {
      const { functionName, args } = decodeFunctionData({ abi: erc20Abi, data });
      if (functionName === 'approve') {
        this.allowances.set(`${sender} ${args[0]}`, args[1]);
        return [];
      }
      if (functionName === 'transfer') {
        const moved = this.transfer(sender, args[0], args[1]);
        return moved && [moved];
      }
      if (functionName !== 'transferFrom') return undefined;
      const [from, to, amount] = args;
      const allowed = this.allowances.get(`${from} ${sender}`) ?? 0n;
      const moved = allowed >= amount ? this.transfer(from, to, amount) : undefined;
      if (moved) this.allowances.set(`${from} ${sender}`, allowed - amount);
      return moved && [moved];
    } catch {
      return undefined;
    }
  }

  /** Answers a question to the contract; nothing for one that it doesn't know. */
  read(data: Hex): Hex | undefined {
    try {
      const { functionName, args } = decodeFunctionData({ abi: erc20Abi, data });
      const answer = (result: string | number | bigint) =>
        encodeFunctionResult({ abi: erc20Abi, functionName, result } as never);
      if (functionName === 'balanceOf') return answer(this.balanceOf(getAddress(args[0])));
      if (functionName === 'allowance')
        return answer(this.allowances.get(`${args[0]} ${args[1]}`) ?? 0n);
      if (functionName === 'totalSupply')
        return answer([...this.balances.values()].reduce((sum, value) => sum + value, 0n));
      if (functionName === 'name' || functionName === 'symbol' || functionName === 'decimals')
        return answer(this.info[functionName]);
      return undefined;
    } catch {
      return undefined;
    }
  }
}
