export { CoinEnablingForm } from './CoinEnablingForm';
export { CoinEnablingInitScreen } from './CoinEnablingInitScreen';
export { NetworkExplorerConnectorSvg } from './connectors';
