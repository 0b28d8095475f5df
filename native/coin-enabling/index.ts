export { CoinEnablingForm } from './CoinEnablingForm';
export { CoinEnablingInitScreen } from './CoinEnablingInitScreen';
export { selectOfferedNetworks } from './offeredNetworks';
