export { SignAndVerifyScreen } from './SignAndVerifyScreen';
export { SignAndVerifyStackNavigator } from './SignAndVerifyStackNavigator';
