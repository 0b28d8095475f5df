export { DiscoverAccounts } from './discoverAccounts';
export { GetAccountInfo } from './getAccountInfo';
