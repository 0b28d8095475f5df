export { StellarManageTokenStackNavigator } from './StellarManageTokenStackNavigator';
