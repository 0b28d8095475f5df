export { CoinEnablingForm } from './CoinEnablingForm';
export { CoinEnablingInitScreen } from './CoinEnablingInitScreen';
export { NetworkExplorerConnectorSvg } from './connectors';
export { type OfferedNetworks, selectOfferedNetworks } from './offeredNetworks';
