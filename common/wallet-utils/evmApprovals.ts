import { Calldata } from '@velto-networks/ethereum';

const { erc20 } = Calldata.evm;

export const getErc20ApproveSpender = (data?: string): string | undefined =>
  data ? erc20.approve.decode(data)?.spender : undefined;
