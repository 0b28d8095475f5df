export { ComposePsbt } from './composePsbt';
export { DiscoverAccounts } from './discoverAccounts';
export { GetAccountInfo } from './getAccountInfo';
export { SelectAccount } from './selectAccount';
export { SendTransaction } from './sendTransaction';
