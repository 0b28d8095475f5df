export { AccountsImportStack, AccountsImportStackNavigator } from './AccountsImportStackNavigator';
