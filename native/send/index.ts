export { SendStackNavigator } from './SendStackNavigator';
export { sendFormMiddleware, signAndPushEvmCancelTransactionThunk } from './signing';
