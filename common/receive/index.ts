export {
  buildGlobalReceiveAssetOption,
  buildGlobalReceiveAssetOptions,
  buildGlobalReceiveAssetSearchIndex,
  type GlobalReceiveAssetOption,
  type GlobalReceiveAssetSections,
  getGlobalReceiveAssetDescriptionValues,
  getGlobalReceiveAssetSections,
  useGlobalReceiveAssets,
} from './globalReceiveAssets';
export { isAddressOfAccount } from './ownAddresses';
export {
  keepRevealedAddresses,
  prepareReceiveReducer,
  type ReceiveAccountState,
  type ReceiveState,
  type RevealedAddress,
  receiveActions,
  receiveInitialState,
  selectCurrentFreshAddress,
  selectReceiveAccountState,
  selectTouchedAddresses,
} from './receiveSlice';
export { selectIsReceivingBlocked } from './receivingBlocked';
