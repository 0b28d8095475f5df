export { ActivityCenterStackNavigator } from './ActivityCenterStackNavigator';
