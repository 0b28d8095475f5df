export { CoinEnablingForm } from './CoinEnablingForm';
export { CoinEnablingInitScreen } from './CoinEnablingInitScreen';
export { type OfferedNetworks, selectOfferedNetworks } from './offeredNetworks';
